/*
 * Pairs an id with its name and description; Locale.Find compares the id.
 */
namespace Drossen;

public sealed class LocaleNameDescriptionVO
{
    public string id = "", name = "", description = "";
}
