namespace Engine;

public interface IClearable
{
    void Clear();

    /// <summary>Forgets the handlers of destroyed components; false where none is left.</summary>
    bool DropGone();
}
