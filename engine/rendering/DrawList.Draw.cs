/*
 * Turns the batches that Collect has sorted and uploaded into draw calls, so Collect must run
 * first. Draw and DrawCasters gather commands in the shared _commands list, which DrawCommands
 * sends and empties before they return. Has and ListFabrics only read the batches, to tell which
 * passes and fabrics occur.
 */
namespace Engine;

/// <summary>What was collected, drawn pass by pass.</summary>
internal sealed partial class DrawList
{
    private readonly List<DrawCommand> _commands = [];

    internal void Draw(Shader shader, Pass pass, Fabric fabric = default)
    {
        SetBones(shader);
        shader.Set("hasPicture", 0);
        // Level batches yield only their parts of the given fabric; other passes ignore it.
        foreach (var batch in _batches)
            if (pass == Pass.Level && batch.Pass == pass)
                batch.AddCommands(fabric, _commands);
            else if (batch.Pass == pass)
            {
                // Sends what has gathered while hasPicture is still 0, or those batches would wear
                // this one's picture.
                if (batch.Picture != null)
                    DrawCommands();
                _commands.Add(batch.Command);
                if (batch.Picture != null)
                    DrawWithPicture(shader, batch.Picture, batch.Geometry.Mesh.Bounds);
            }
        DrawCommands();
    }

    private void DrawCommands()
    {
        MeshStore.Draw(_commands);
        _commands.Clear();
    }

    /// <summary>Laid on from the front, over the whole width and height of the mesh.</summary>
    private void DrawWithPicture(Shader shader, Picture picture, Bounds bounds)
    {
        shader.Set("hasPicture", 1);
        shader.Set("picture", picture.Texture, 5);
        shader.Set("pictureArea", new Vector4(bounds.Min.X, bounds.Min.Y, bounds.Size.X, bounds.Size.Y));
        DrawCommands();
        shader.Set("hasPicture", 0);
    }

    internal void DrawCasters(Shader shader, bool ofSpot, bool areClosed)
    {
        SetBones(shader);
        // The spot draws only a batch's first InSpot instances, say 3 of 10; for the key light a
        // single caster brings in all 10.
        foreach (var batch in _batches)
            if (batch.Geometry.Mesh.IsClosed == areClosed && (ofSpot ? batch.InSpot > 0 : batch.ShadesKey))
                _commands.Add(ofSpot ? batch.SpotCommand : batch.Command);
        DrawCommands();
    }

    internal bool Has(Pass pass)
    {
        foreach (var batch in _batches)
            if (batch.Pass == pass)
                return true;
        return false;
    }

    /// <summary>What the level surfaces in view are made of; each fabric has its own shaders.</summary>
    internal void ListFabrics(List<Fabric> found)
    {
        found.Clear();
        foreach (var batch in _batches)
            if (batch.Pass == Pass.Level)
                foreach (var cloth in batch.Geometry.Mesh.Cloths)
                    if (!found.Contains(cloth.Fabric))
                        found.Add(cloth.Fabric);
    }

    private void SetBones(Shader shader)
    {
        // Both numbers must agree: the shader reads the bones from the unit bound here.
        _boneTexture.Bind(7);
        shader.Set("bones", 7);
    }
}
