namespace Engine;

/// What a particle looks like; `particle.frag` draws them by these numbers.
internal enum ParticleKind { Glow, Streak, Smoke, Flame, Drop, Star, Beam, Chip, Spark, Ring, Bolt, Glint }
