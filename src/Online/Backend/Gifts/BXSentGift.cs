namespace Brevix;

/// <summary>A gift that was sent, and the id of its transaction.</summary>
public readonly record struct BXSentGift(string? txn_id, BXGiftItem item, BXUser receiver)
{
    internal static BXSentGift Read(JsonMap data) => new(
        data.GetNullable<string>("id"), BXGiftItem.Read(data.Get<JsonMap>("extra")), new(data.Get<JsonMap>("receiver")));
}
