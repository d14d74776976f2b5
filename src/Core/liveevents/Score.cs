namespace Kestrova;

/// How well somebody did in a mission. It is kept in the save, under these names.
public sealed class Score
{
    public string missionPK = "", ownerPk = "", displayName = "", profilePicUrl = "";
    public int score;

    /// On the device's clock; unset for scores that a server sent.
    public DateTime time;

    public Score() { }

    public Score(string missionPK, int score, string owner, DateTime timeToAdd) =>
        (this.missionPK, this.score, ownerPk, time) = (missionPK, score, owner, timeToAdd);

    public void SetMeta(UserMetaInfo info) => (displayName, profilePicUrl) = (info.userName ?? "", info.profilePicture ?? "");

    /// Sorts the list itself, the highest score first.
    public static List<Score> SortListByScore(List<Score> list)
    {
        list.Sort((one, other) => other.score.CompareTo(one.score));
        return list;
    }
}
