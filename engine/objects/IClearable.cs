namespace Engine;

public interface IClearable
{
    void Clear();
}
