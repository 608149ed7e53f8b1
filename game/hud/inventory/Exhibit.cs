namespace Drossen;

/// A holder in a view that shows one model at a time.
internal static class Exhibit
{
    /// <param name="angles">How the model lies in it.</param>
    internal static void Show(SceneObject holder, string template, Vector3 angles)
    {
        Clear(holder);
        if (Templates.Create(template, holder) is not { } model)
            return;
        model.SetLayerBelow(holder.Layer);
        model.Transform.LocalAngles = angles;
    }

    internal static void Clear(SceneObject holder)
    {
        foreach (var old in holder.Children)
            old.Destroy();
        holder.Transform.LocalRotation = Quaternion.Identity;
    }
}
