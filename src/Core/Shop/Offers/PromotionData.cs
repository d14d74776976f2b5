namespace Kestrova;

/// <summary>One thing that a promotion shows. Data files use the names.</summary>
public sealed class PromotionData
{
    /// <summary>News is shown in this order.</summary>
    public int PromoID;

    public string Title = "";

    /// <summary>The first paragraph, above <see cref="DescriptionStr"/>.</summary>
    public string TitleInfo = "";

    public string DescriptionStr = "";
    public string ButtonTextKey = "";

    /// <summary>The key of a text about the time, shown under the title.</summary>
    public string Timer = "";

    /// <summary>The name of a shipped picture.</summary>
    public string ImageName = "";

    /// <summary>The address of a picture that is shown instead of <see cref="ImageName"/>.</summary>
    public string ImageURL = "";

    /// <summary>What the promotion is about.</summary>
    public string Category = "";

    /// <summary>Where the promotion leads.</summary>
    public string Navigation = "";

    /// <summary>Key of a bundle.</summary>
    public string ProductID = "";

    /// <summary>The weight of this entry against the promotion's others. Not a percentage.</summary>
    public int Probability;

    /// <summary>An entry with false is never shown.</summary>
    public bool ISValid = true;

    /// <summary>A colour such as "#ffb23e"; empty for the usual one.</summary>
    public string ButtonColor = "";

    /// <summary>The colour of the button's label; empty for the usual one.</summary>
    public string TextColor = "";
}
