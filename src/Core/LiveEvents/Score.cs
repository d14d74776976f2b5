namespace Kestrova;

/// <summary>How well a player did in a mission, under the names that the save has. Not <see cref="ScoringSystem.Score"/>, the rule for a kill.</summary>
public sealed class Score
{
    public string missionPK = "";
    public string ownerPk = "";
    public string displayName = "";
    public string profilePicUrl = "";
    public int score;

    /// <summary>On the device's clock; unset for scores that a server sent.</summary>
    public DateTime time;

    public Score() { }

    public Score(string missionPK, int score, string owner, DateTime timeToAdd)
    {
        this.missionPK = missionPK;
        this.score = score;
        ownerPk = owner;
        time = timeToAdd;
    }

    public void SetMeta(UserMetaInfo info)
    {
        displayName = info.userName ?? "";
        profilePicUrl = info.profilePicture ?? "";
    }

    /// <summary>Sorts the list itself, the highest score first.</summary>
    public static List<Score> SortListByScore(List<Score> list)
    {
        list.Sort((first, second) => second.score.CompareTo(first.score));
        return list;
    }
}
