namespace Drossen;

/// <summary>A holder in a view that shows one model at a time.</summary>
internal static class Exhibit
{
    /// <param name="angles">How the model lies in it.</param>
    /// <param name="tallest">A model that is taller is shown smaller.</param>
    internal static void Show(SceneObject holder, string template, Vector3 angles, float tallest = float.MaxValue)
    {
        Clear(holder);
        if (Templates.Create(template, holder) is not { } model)
            return;
        model.SetLayerBelow(holder.Layer);
        model.Transform.LocalAngles = angles;
        model.Transform.LocalScale *= MathF.Min(1, tallest / Height(model));
    }

    /// <summary>While it turns. It is seen from below: what is deep looks taller.</summary>
    private static float Height(SceneObject model)
    {
        const float DEPTH = 0.3f;
        var (low, high) = (new Vector3(float.MaxValue), new Vector3(float.MinValue));
        foreach (var part in model.AllBelow<Renderer>())
            if (Models.Get(part.Model).Bounds is var bounds)
                for (int corner = 0; corner < 8; corner++)
                {
                    var end = part.Transform.ToWorld(bounds.Min + new Vector3(corner & 1, corner >> 1 & 1, corner >> 2) * bounds.Size);
                    (low, high) = (Vector3.Min(low, end), Vector3.Max(high, end));
                }
        var size = high - low;
        return size.Y + DEPTH * new Vector2(size.X, size.Z).Length();
    }

    internal static void Clear(SceneObject holder)
    {
        foreach (var old in holder.Children)
            old.Destroy();
        holder.Transform.LocalRotation = Quaternion.Identity;
    }
}
