namespace Kestrova;

/// <summary>Spawners that others find by the name of their object.</summary>
public enum WaveSpawnerName { None, WaveSpawner_Sabotage, WaveSpawner_Reinforcements }
