namespace Drossen;

/// <summary>Something that explodes when another explosion reaches it, after a delay of its own.</summary>
public interface IExplosive
{
    float ExplodeDelay { get; set; }
}
