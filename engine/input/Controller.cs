/*
 * Tells apart the devices that keys belong to; None is the default.
 */
namespace Engine;

public enum Controller { None, Keyboard, Mouse, Gamepad }
