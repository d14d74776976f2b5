using Brevix;

namespace Kestrova;

/// <summary>How far a member is with the challenges of the match. <c>an</c> is the member's number, and <c>m</c> the record's version.</summary>
public sealed class PVP_GameStateData(int an) : PVP_MemberRecord(an)
{
    public const string Key = "<gs>";

    const int MaxChallenges = 100;

    public static readonly Signal<int, string> OnDataUpdatedResponse = new();

    /// <summary>In the order in which the challenges were begun.</summary>
    readonly List<PVP_ChallengeProgression> cpl = [];

    /// <summary>Index of the challenge in progress; -1 before the first.</summary>
    public int pki { get; private set; } = -1;

    protected override Signal<int, string> Response => OnDataUpdatedResponse;
    protected override PhotonData? GetBlock(PhotonPlayerData member) => member.state;
    protected override PhotonData? ReadBlock(JsonMap? sent) => PhotonPlayerGameState.Read(sent);
    protected override void Write(PhotonData block, bool bUpdateNow) => block.SetData(Key, Serialize(), bUpdateNow);
    protected override void UpdateLocalCache() => CacheText(Key, Serialize());

    int Count(PVP_CHALLENGE_STATUS status) => cpl.Count(challenge => challenge.s == status);

    public int ChallengesCompleted => Count(PVP_CHALLENGE_STATUS.Completed);
    public int ChallengesSkipped => Count(PVP_CHALLENGE_STATUS.Skipped);
    public int ChallengesFailed => Count(PVP_CHALLENGE_STATUS.Failed);

    /// <summary>Number of challenges that have ended: completed, skipped or failed.</summary>
    public int ChallengesFinished => cpl.Count(challenge => challenge.IsFinished);

    public double TotalTimeTaken => cpl.Count == 0 ? double.MaxValue : Math.Round(cpl.Where(challenge => challenge.IsFinished).Sum(challenge => challenge.tt), 4);
    public long TotalPointsScored => cpl.Sum(challenge => challenge.ps);
    public double MinTimeTaken => cpl.Where(challenge => challenge.ps > 0).Select(challenge => challenge.tt).DefaultIfEmpty(double.MaxValue).Min();

    /// <summary>The state of each challenge of the match, as <see cref="ChallengeMarks"/> shows it. A skipped challenge counts as won.</summary>
    public IReadOnlyList<ChallengeState> ChallengeStates => [.. Enumerable.Range(0, PVP_ChallengesManager.Self.NumberOfChallenges)
        .Select(index => FindChallengeProgression(index)?.s switch
        {
            PVP_CHALLENGE_STATUS.InProgress => ChallengeState.Current,
            PVP_CHALLENGE_STATUS.Completed or PVP_CHALLENGE_STATUS.Skipped => ChallengeState.Won,
            PVP_CHALLENGE_STATUS.Failed => ChallengeState.Failed,
            _ => ChallengeState.Open,
        })];

    /// <summary>True once the member has begun the first challenge.</summary>
    public bool IsSetupReady => an > 0 && pki >= 0 && cpl is [{ s: > PVP_CHALLENGE_STATUS.None }, ..];

    /// <summary>Finds the progress in the challenge whose index in the match is <paramref name="pk_index"/>.</summary>
    public PVP_ChallengeProgression? FindChallengeProgression(int pk_index) => cpl.Find(challenge => challenge.pki == pk_index);
    public PVP_ChallengeProgression? GetChallengeProgression() => pki < 0 ? null : FindChallengeProgression(pki);
    public PVP_CHALLENGE_STATUS GetChallengeStatus() => GetChallengeProgression()?.s ?? PVP_CHALLENGE_STATUS.None;

    /// <summary>
    /// Sets the status of the challenge whose index in the match is <paramref name="pk_index"/>. A challenge never goes back to an earlier status.
    /// </summary>
    public PVP_ChallengeProgression AddChallenge(float elapsedTime, int pk_index, PVP_CHALLENGE_STATUS status)
    {
        var challenge = FindChallengeProgression(pk_index);
        if (challenge == null)
        {
            challenge = new(elapsedTime, pk_index, status);
            cpl.Add(challenge);
            IsDirty = true;
        }
        else
            IsDirty |= challenge.Advance(elapsedTime, status);

        if (challenge.s == PVP_CHALLENGE_STATUS.InProgress)
            pki = pk_index;

        return challenge;
    }

    public string Serialize() => IsOutOfUse ? "" : WireJson.Write(new JsonMap
    {
        ["cpl"] = cpl.ConvertAll(challenge => challenge.ToJson()), ["pki"] = pki, ["an"] = an, ["m"] = m,
    });

    /// <summary>Takes over the room's copy if it is newer. A copy without the member's number counts only until a version with one has come.</summary>
    public override bool DeSerialize(PhotonData block)
    {
        if (Read(block.GetValue(Key) as string, FromJson) is not { } other)
            return false;

        var isFirst = PhotonManager.IsPlayerBot(block.an) ? HasAtMostFirstVersion : IsEmpty || (m == 0 && other.an == 0);
        return Receive(other.an, other.m, isFirst, () =>
        {
            an = block.an;
            pki = other.pki;
            m = other.m;
            cpl.Clear();
            cpl.AddRange(other.cpl);
        });
    }

    static PVP_GameStateData FromJson(JsonMap map)
    {
        var state = new PVP_GameStateData(PhotonData.GetInt(map, "an")) { pki = PhotonData.GetInt(map, "pki"), m = PhotonData.GetInt(map, "m") };
        state.cpl.AddRange(map.GetList<JsonMap>("cpl").Take(MaxChallenges).Select(PVP_ChallengeProgression.Read));
        return state;
    }

    public override void Reset()
    {
        base.Reset();
        pki = -1;
        cpl.Clear();
    }
}
