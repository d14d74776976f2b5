namespace Kestrova;

public enum PurchaseResult
{
    Success, Fail_NoFunds, Fail_PKNotFound,

    /// <summary>Not for sale: the bundle isn't sold for the game's own money, is empty, or the player has it already.</summary>
    Fail_InternalPK,
}
