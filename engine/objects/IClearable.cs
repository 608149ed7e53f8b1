namespace Engine;

public interface IClearable
{
    void Clear();

    /// Forgets the handlers of destroyed components; false where none is left.
    bool DropGone();
}
