namespace Engine;

/// What a particle looks like; `particle.frag` draws them by these numbers. A light isn't seen: it shines on the room.
internal enum ParticleKind { Glow, Streak, Smoke, Flame, Drop, Star, Beam, Chip, Spark, Ring, Bolt, Glint, Thread, Cone, Light }
