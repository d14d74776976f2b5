namespace Kestrova;

/// <summary>Nothing in the game uses this. How far this player has come in the story.</summary>
public static class StoryOfPlayer
{
    extension(StaticDataFinder)
    {
        /// <summary>The last mission of the story that the player has won without a gap. Also saves it in the preferences.</summary>
        public static string ToGetLastUnlockMission()
        {
            var last = nameof(HVA.TutorialAdvanced);
            var missions = StaticDataFinder.GetAllMissions();
            for (var name = HVA.Small_Town_01; name <= HVA.PVP_Templet1; name++)   // HVA lists missions in the campaign's order
            {
                if (name is HVA.Small_Town_05 or HVA.RatTrap or HVA.DuckHunt1 or HVA.DuckHunt2 or HVA.SteelWall)
                    continue;   // extras beside the story

                if (missions.Find(m => m.pk.Equals($"{name}", StringComparison.OrdinalIgnoreCase)) is not { } mission)
                    continue;

                if (!PersistentDataManager.IsCompletedObjective(mission.pk, mission.objectivePK))
                    break;

                last = mission.pk;
            }

            Prefs.Set("LastMissionKey", last);
            return last;
        }
    }
}
