namespace Drossen;

/// Something that explodes when another explosion reaches it, after a delay of its own.
public interface IExplosive
{
    float ExplodeDelay { get; set; }
}
