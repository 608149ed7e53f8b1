namespace Engine;

/// <summary>Each has its own shader: most of a screen is plain, and to look for letters there costs much without a graphics card. A scene is what a camera has drawn.</summary>
internal enum InkKind { Text, Plain, Picture, Scene }
