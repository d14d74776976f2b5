/*
 * Holds the question that the purchase popup asks. A caller fills it through SetPurchaseToConfirm
 * before the popup opens, and the static getters then read it back. There is one shared question,
 * so a second call replaces the first.
 */
namespace Kestrova;

/// Asks whether the player pays for something, or sees a clip for it.
public sealed class D_Panel_ConfirmPurchaseYesNo : Component
{
    sealed class Question
    {
        public string Title = "", Description = "";
        public int Cost;
        public CurrencyType Currency;
        public Action? Yes, No;
        public Action<int>? ByAd;
        public bool IsPaidInGame;
    }

    static readonly PerGame<Question> question = new();

    public static string titleText => question.Value.Title;
    public static string descriptionText => question.Value.Description;
    public static int purchaseCost => question.Value.Cost;
    /// <summary>
    /// The answers are null until a question has been set, so a reader must allow for that.
    /// </summary>
    public static Action? yesResponse => question.Value.Yes;
    public static Action? noResponse => question.Value.No;
    public static Action<int>? healthReviveByAd => question.Value.ByAd;

    /// What the popup will ask that is opened next.
    public static void SetPurchaseToConfirm(string titleKey, string Descriptionkey, int Cost, CurrencyType costType,
        Action inYesResponse, Action inNoResponse, Action<int> reviveCallback, bool _ingamePurchase)
    {
        // Every field of the shared object is written again, so no price or answer of an earlier
        // question stays behind.
        var next = question.Value;
        (next.Title, next.Description, next.Cost, next.Currency) = (titleKey, Descriptionkey, Cost, costType);
        (next.Yes, next.No, next.ByAd, next.IsPaidInGame) = (inYesResponse, inNoResponse, reviveCallback, _ingamePurchase);
    }
}
