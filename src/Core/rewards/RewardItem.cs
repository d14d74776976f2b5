namespace Kestrova;

/// Something that the game gives, or a message in the inbox.
public class RewardItem
{
    public ContentItemType _type;
    public int _quantity;
    public InboxItemType _InboxItemtype;

    /// The text it was read from, and a link with its caption.
    public string _rewardString = "", URL = "", UrlText = "";

    /// Key of what is given.
    public virtual string _itemName => "";

    public RewardItem ShallowCopy() => (RewardItem)MemberwiseClone();
}
