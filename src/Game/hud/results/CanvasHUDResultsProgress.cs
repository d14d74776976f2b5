namespace Kestrova;

/// The results: what was asked, how the player flew, what he has gained, and after a defeat a word of advice.
public sealed partial class CanvasHUDResultsProgress : Component
{
    const float SlideIn = 0.5f;

    static MissionManagerScript? Mission => MissionManagerScript.Instance;

    public void EnableProgress(MissionPayout payout, float duration)
    {
        Owner.Active = true;
        Show(payout, duration);
        var from = new Vector3(Game.Current.Canvases.Size.X, 0, 0);
        Owner.LocalPosition = from;
        _ = new Tween(Owner, SlideIn, t => Owner.LocalPosition = from * (1 - t)) { Curve = Ease.InOut, RealTime = true };
    }

    static string ObjectiveOf(MissionPayout payout) =>
        (payout.RecentObjective ?? payout.Mission?.objective)?.name ?? Mission?.GetPrimaryObjectiveTextID() ?? "";

    /// None after a victory, or when nobody has written any. It changes with the number of defeats.
    static StructLoseReasionConfig? AdviceFor(MissionPayout payout)
    {
        if (payout.IsWon || Mission is not { m_FailMessageList: { Count: > 0 } all })
            return null;
        var defeats = PersistentDataManager.playerData!.missionData.Find(played => played.pk == payout.Mission?.pk)?.attempts ?? 0;
        return all.Find(advice => advice.m_MissionLoseCount >= defeats) ?? all[^1];
    }

    static Picture? PictureOf(StructLoseReasionConfig advice) => advice.LoseImageKey == "" ? null
        : Resources.Picture("FailureImages/" + advice.LoseImageKey) ?? Resources.Picture(GameUnitIntroController.Placeholder);
}
