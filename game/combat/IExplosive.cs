namespace Drossen;

/// What another explosion sets off, after a delay of its own.
public interface IExplosive
{
    float explodeDelay { get; set; }
}
