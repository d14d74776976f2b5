namespace Brevix;

/// <summary>Tells whether the sender of a message asks for items or gives them.</summary>
public enum BXGiftRequestDirection
{
    /// <summary>The sender asks for items.</summary>
    GIFT_REQUEST,

    /// <summary>The sender gives items.</summary>
    GIFT_REPLY,
}
