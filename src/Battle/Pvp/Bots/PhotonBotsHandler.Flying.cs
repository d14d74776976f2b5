/*
 * Plays the bots' plans during a match. The player's readiness, the end of the countdown or an
 * already visible battle starts one polling task, which compares the mission time with each plan
 * and ends at most one challenge per bot and step. Only the master moves bots on and sends their
 * state; on other machines the same loop merely keeps IsActive current. The plans need their Times
 * calculated beforehand, because a bot without them never advances.
 */
using static Kestrova.PVP_PlayerTriggers;

namespace Kestrova;

/// <summary>Bots run the same challenges as everybody, as fast as planned.</summary>
public sealed partial class PhotonBotsHandler
{
    const float MaxStepDuration = 2;
    const float StartDelay = 1;

    RunningTask? botTask;

    /// <summary>True while bots run challenges.</summary>
    public bool IsActive { get; private set; }

    void OnIngameReached()
    {
        if (!IsMatch)
            return;

        ReValidateBots();
        SetTrigger(eTriggers.ReachedIngame);
        if (IsBattleShown)
            StartChallenges();
    }

    void OnReadyToPlay()
    {
        if (!IsMatch)
            return;

        SetupFirstChallenge();
        SetTrigger(eTriggers.MatchStarted);
        StartUpdateInSeconds();   // starts the bots' challenges
    }

    void OnCountDownStarted(int start, int limit, string tag)
    {
        if (IsMatch && tag == PhotonManager.StartMatchTag)
            SetTrigger(eTriggers.CountdownStarted);
    }

    void OnCountDownEnded(int start, int limit, string tag)
    {
        if (IsMatch && tag == PhotonManager.StartMatchTag)
            StartChallenges();
    }

    /// <summary>Marks a milestone as passed for all bots. Does nothing unless this player is the master.</summary>
    public void SetTrigger(eTriggers trigger)
    {
        if (!PhotonManager.IsMaster)
            return;

        foreach (var plan in plans)
        {
            if (trigger == eTriggers.ReachedIngame && PhotonManager.Instance!.GetPlayerData(plan.an)?.triggers is { } roomTriggers)
                roomTriggers.ReachedIngame = true;

            MultiplayerData.Find(plan.an)?.Triggers.SetTrigger(trigger, bUpdateNow: true, bUpdateLocally: true);
        }
    }

    public void SetupFirstChallenge()
    {
        ReValidateBots();
        if (PhotonManager.IsMaster)
            plans.ForEach(plan => SetUp(MultiplayerData.Find(plan.an)));
    }

    static void SetUp(PVP_Player? bot)
    {
        // Skips a missing bot and one whose progress is already set up, which is why Advance can
        // call this at each step.
        if (bot is not { ChallengeProgress: { IsSetupReady: false } state })
            return;

        state.AddChallenge(0, 0, PVP_CHALLENGE_STATUS.InProgress);
        state.SendToServer(bUpdateLocally: true);
    }

    void StartChallenges()
    {
        // IsActive becomes true only in the first Advance after the mission clock has started. A
        // call before that restarts the task and its delay, but never leaves two running.
        if (!IsActive && plans.Count > 0)
            StartUpdateInSeconds();
    }

    void StopChallenges()
    {
        // Reset here as well, since a task that is stopped from outside does not get to the reset
        // at its own end.
        IsActive = false;
        botTask?.Stop();
    }

    /// <summary>Starts the task in which the bots run their challenges. Ends the previous one.</summary>
    public void StartUpdateInSeconds()
    {
        StopChallenges();
        // The step is never longer than 2 seconds: a ChallengeDiffTime of 1 gives steps of 1
        // second, one of 5 gives 2, and missing fight data also gives 2.
        var challengePause = Match.m_PVPCurrentFightData?.ChallengeDiffTime ?? MaxStepDuration;
        botTask = StartTask(RunChallenges(Math.Min(MaxStepDuration, challengePause)));
    }

    Steps RunChallenges(float step)
    {
        yield return RealSeconds(StartDelay);
        while (IsBattleShown && PhotonConnectionHandler.Instance is { IsMatchRuning: true })
        {
            Advance();
            yield return RealSeconds(step);
        }

        IsActive = false;
    }

    void Advance()
    {
        var elapsed = MissionManagerScript.MissionTimeElapsed;
        // Only this step is skipped. The loop goes on while the match runs, so the bots continue
        // once the room is connected again.
        if (elapsed <= 0 || !PhotonManager.IsUserConnectedToRoom)
            return;

        IsActive = plans.Count > 0;
        if (PhotonManager.IsMaster)
            plans.ForEach(plan => Advance(plan, elapsed));
    }

    /// <summary>Ends the bot's challenge when its time has come: one at a time, even if the bot is behind its plan.</summary>
    static void Advance(BotBehaviour plan, float elapsed)
    {
        if (MultiplayerData.Find(plan.an) is not { } bot)
            return;

        SetUp(bot);
        var state = bot.ChallengeProgress;
        var challengeIndex = bot.ChallengeProgress.pki;
        // Planned ends count from the start of the match. With ends at 50 and 90 and a bot still
        // in its first challenge at 95, this step ends the first and the next step ends the
        // second.
        if (challengeIndex < 0 || challengeIndex >= plan.Times.Count || elapsed < plan.Times[challengeIndex] || state.GetChallengeStatus() != PVP_CHALLENGE_STATUS.InProgress
            || Match.GetChallenge(challengeIndex) == null)
            return;

        state.AddChallenge(plan.GetDuration(challengeIndex), challengeIndex, plan.Statuses[challengeIndex]);
        // The next challenge must be opened in the same step, because the check above lets only a
        // challenge in progress end; otherwise the bot would stay where it is.
        if (challengeIndex < plan.Times.Count - 1 && Match.GetChallenge(challengeIndex + 1) != null)
            state.AddChallenge(0, challengeIndex + 1, PVP_CHALLENGE_STATUS.InProgress);

        state.SendToServer(bUpdateNow: true, bUpdateLocally: true);
        bot.Score.SetScore(state, bUpdateNow: true, bUpdateLocally: true);
        if (MultiplayerData.IsTargetAchieved(plan.an))
        {
            bot.Triggers.SetTrigger(eTriggers.IsTargetAchieved, bUpdateNow: true, bUpdateLocally: true);
            bot.Triggers.SetTrigger(eTriggers.PreviewResult, bUpdateNow: true, bUpdateLocally: true);
        }

        MultiplayerData.CalculateResult();
    }

    /// <summary>Completes the bots' results as planned: the master's last news of them may come too late for this player's pay.</summary>
    public void CompletePlannedResults()
    {
        foreach (var plan in plans)
        {
            if (MultiplayerData.Find(plan.an) is not { } bot)
                continue;

            // Starts from the first challenge, whatever has been recorded, and needs no master.
            // With planned ends at 50, 90 and 130 and a mission of 120 seconds, it enters the
            // first two and leaves out the third.
            for (var index = 0; index < plan.Times.Count && plan.Times[index] <= Match.MissionDuration && Match.GetChallenge(index) != null; index++)
                bot.ChallengeProgress.AddChallenge(plan.GetDuration(index), index, plan.Statuses[index]);

            bot.Score.SetScore(bot.ChallengeProgress);
        }
    }
}
