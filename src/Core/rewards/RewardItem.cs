namespace Kestrova;

/// <summary>Something that the game gives, or a message in the inbox.</summary>
public class RewardItem
{
    public ContentItemType _type;
    public int _quantity;
    public InboxItemType _InboxItemtype;

    /// <summary>The text it was read from, and a link with its caption.</summary>
    public string _rewardString = "", URL = "", UrlText = "";

    /// <summary>Key of what is given.</summary>
    public virtual string _itemName => "";

    public RewardItem ShallowCopy() => (RewardItem)MemberwiseClone();
}
