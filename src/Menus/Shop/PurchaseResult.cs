namespace Kestrova;

public enum PurchaseResult
{
    Success, Fail_NoFunds, Fail_PKNotFound,

    /// <summary>It isn't sold for the game's own money, brings nothing, or the player has it already.</summary>
    Fail_InternalPK,
}
