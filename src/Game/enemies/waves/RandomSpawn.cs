namespace Kestrova;

/// A kind of unit that may come, and how often it does compared with others.
public readonly record struct RandomSpawn(Template spawnTemplate, float weight);
