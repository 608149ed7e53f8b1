/*
 * Lists four window modes; Exclusive is 0, so the default.
 */
namespace Engine;

public enum WindowMode { Exclusive, Borderless, Maximised, Windowed }
