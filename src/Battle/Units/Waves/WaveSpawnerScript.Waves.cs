namespace Kestrova;

public sealed partial class WaveSpawnerScript
{
    public sealed class WaveSpawnInfo : Wave
    {
        public List<GroupSpawnInfo> m_GroupSpawnList = [];

        internal bool CheckForUnits() => m_GroupSpawnList.Exists(group => group.CheckForUnits());
    }

    /// <summary>A group of a <see cref="WaveSpawnerScript"/>: units that come one after the other at one place.</summary>
    public sealed class GroupSpawnInfo
    {
        public SceneObject? m_SpawnPointRef { get => field.NullIfDestroyed(); set; }
        public string? m_SpawnPointFindByName;
        public List<Template> m_SpawnPrefabList = [];
        public bool m_SpawnOnGround = true;
        public bool forceFollowAssignedPath;

        public bool[] m_HasSpawnedList = [];
        public SceneObject?[] m_SpawnedList = [];

        /// <summary>The index of the first unit that hasn't come; -1 when all have.</summary>
        internal int NextSlot => Array.IndexOf(m_HasSpawnedList, false);

        /// <summary>Forgets the units that are gone. True while any is left.</summary>
        internal bool CheckForUnits()
        {
            for (var i = 0; i < m_SpawnedList.Length; i++)
                if (m_SpawnedList[i] is { ActiveInScene: true })
                    return true;
                else
                    m_SpawnedList[i] = null;

            return false;
        }

        /// <summary>Makes room for the units, again if the list has been filled since.</summary>
        internal void EnsureListSizes()
        {
            if (m_HasSpawnedList.Length == m_SpawnPrefabList.Count)
                return;

            Reset();
            foreach (var template in m_SpawnPrefabList)
                PoolManagerScript.PrefillObjectsIntoPool(template, 1);
        }

        internal void Reset()
        {
            m_HasSpawnedList = new bool[m_SpawnPrefabList.Count];
            m_SpawnedList = new SceneObject?[m_SpawnPrefabList.Count];
        }
    }
}
