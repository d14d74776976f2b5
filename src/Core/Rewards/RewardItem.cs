namespace Kestrova;

/// <summary>Something that the game gives, or a message in the inbox.</summary>
public class RewardItem
{
    public ContentItemType _type;
    public int _quantity;
    public InboxItemType _InboxItemtype;

    /// <summary>The text from which the reward was read.</summary>
    public string _rewardString = "";
    public string URL = "";

    /// <summary>The caption of the link.</summary>
    public string UrlText = "";

    /// <summary>Key of what is given.</summary>
    public virtual string _itemName => "";

    public RewardItem ShallowCopy() => (RewardItem)MemberwiseClone();
}
