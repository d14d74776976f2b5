namespace Kestrova;

/// One thing that a promotion shows. Data files use the names.
public sealed class PromotionData
{
    /// News is shown in this order.
    public int PromoID;

    public string Title = "", TitleInfo = "", DescriptionStr = "", ButtonTextKey = "", Timer = "";

    /// A shipped picture, and the address of another one, which comes first.
    public string ImageName = "", ImageURL = "";

    /// What the promotion is about, and where it leads.
    public string Category = "", Navigation = "";

    /// Key of a bundle.
    public string ProductID = "";

    public int Probability;

    /// An entry with false is never shown.
    public bool ISValid = true;

    /// Colours of the button and of its label, such as "#ffb23e". Empty for the usual ones.
    public string ButtonColor = "", TextColor = "";
}
