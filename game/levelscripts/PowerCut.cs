/*
 * Holds no state: the caller says by a flag whether the power goes or returns, and asks for sound
 * and light separately.
 */
namespace Drossen;

/// <summary>A room goes dark for a moment, and comes back.</summary>
internal static class PowerCut
{
    internal const float DELAY = 2.5f;

    internal static void Sound(bool power) =>
        SfxManager.Instance.PlayOneShot(GlobalAudioSources.Instance.Generic, power ? "Environment/switch-power" : "Environment/switch-power-cut");

    /// <param name="slot">The material that shines.</param>
    internal static void Light(IEnumerable<Renderer> parts, IEnumerable<SceneObject> lights, int slot, bool on)
    {
        foreach (var part in parts)
        {
            // The changed array is assigned back, so the renderer gets it whether Materials hands
            // out a copy or its own array.
            var materials = part.Materials;
            materials[slot] = on ? SharedMaterials.EnvironmentMaterialEmissiveBlue : SharedMaterials.EnvironmentMaterial;
            part.Materials = materials;
        }
        foreach (var light in lights)
            light.Active = on;
    }
}
