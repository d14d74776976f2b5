namespace Kestrova;

/// <summary>One thing that a promotion shows. Data files use the names.</summary>
public sealed class PromotionData
{
    /// <summary>News is shown in this order.</summary>
    public int PromoID;

    public string Title = "";
    public string TitleInfo = "";
    public string DescriptionStr = "";
    public string ButtonTextKey = "";
    public string Timer = "";

    /// <summary>A shipped picture, and the address of another one, which comes first.</summary>
    public string ImageName = "", ImageURL = "";

    /// <summary>What the promotion is about, and where it leads.</summary>
    public string Category = "", Navigation = "";

    /// <summary>Key of a bundle.</summary>
    public string ProductID = "";

    public int Probability;

    /// <summary>An entry with false is never shown.</summary>
    public bool ISValid = true;

    /// <summary>Colours of the button and of its label, such as "#ffb23e". Empty for the usual ones.</summary>
    public string ButtonColor = "", TextColor = "";
}
