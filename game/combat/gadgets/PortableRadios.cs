/*
 * Three radios that differ only in the string and the number they pass to the
 * AbstractPortableRadio constructor.
 */
namespace Drossen;

public sealed class PortableRadio0Gadget() : AbstractPortableRadio("portable-radio-song0", 0.15f);

public sealed class PortableRadio1Gadget() : AbstractPortableRadio("portable-radio-song1", 0.15f);

public sealed class PortableRadio2Gadget() : AbstractPortableRadio("portable-radio-morse-code", 0.2f);
