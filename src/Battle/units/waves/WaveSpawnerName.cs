namespace Kestrova;

/// Spawners that others find by the name of their object.
public enum WaveSpawnerName { None, WaveSpawner_Sabotage, WaveSpawner_Reinforcements }
