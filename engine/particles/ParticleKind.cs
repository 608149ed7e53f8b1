namespace Engine;

/// <summary>What a particle looks like; `particle.frag` draws them by these numbers. A shaft is a cone of light that stops at what its lamp can't reach. A light isn't seen: it shines on the room.</summary>
internal enum ParticleKind { Glow, Streak, Spark, Chip, Glint, Thread, Smoke, Flame, Drop, Star, Beam, Ring, Bolt, Cone, Shaft, Light }
