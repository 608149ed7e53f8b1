/*
 * Takes its whole behaviour from WaveRoom under a separate type.
 */
namespace Drossen;

public sealed class Level5SpecialWaveRoom : WaveRoom;
