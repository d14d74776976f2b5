namespace Kestrova;

/// <summary>One thing that a promotion shows: a picture, a few words, and a button that leads there.</summary>
sealed class PromotionBanner(PromotionData entry)
{
    readonly NewsFeedTypes kind = Utility.ParseEnum(NewsFeedTypes.NONE, entry.Category);
    readonly NavigationTypes destination = Utility.ParseEnum(NavigationTypes.NONE, entry.Navigation);

    public ContentBundleStaticData? Bundle { get; } = StaticDataFinder.GetContentBundle(entry.ProductID);

    /// <summary>The bundle is offered for a while, or sold right here.</summary>
    public bool IsOffer => Bundle != null && (kind == NewsFeedTypes.OFFERS || Bundle.PackOffer?.isOfferRunning() == true);

    /// <summary>What the banner's button does. Null when the banner leads nowhere.</summary>
    public Action? OpenDestination => kind switch
    {
        _ when IsOffer => () => StarterOfferPack.Open(Bundle!),
        NewsFeedTypes.STORE when destination != NavigationTypes.NONE => () => UIFeed.OpenShop(destination, Bundle),
        NewsFeedTypes.EVENT when destination == NavigationTypes.NONE => LiveEventEntry.GOTOLiveEvent,
        _ => null,
    };

    string Label
    {
        get
        {
            if (entry.ButtonTextKey != "")
                return entry.ButtonTextKey;

            return kind == NewsFeedTypes.EVENT ? "Label_Events" : "Label_ToTheShop";
        }
    }

    /// <summary>Fills a column. Its button first calls <paramref name="close"/>, then leads on.</summary>
    public void Build(SceneObject o, float height, Action close)
    {
        var pictureArea = o.Box("Picture").Height(height);
        if (entry.ImageURL != "")
            UGUI.DownloadTexture(entry.ImageURL, AddPicture(pictureArea, picture: null));
        else if (entry.ImageName != "" && Resources.Picture("Places/" + entry.ImageName) is { } picture)
            AddPicture(pictureArea, picture);
        else if (Bundle != null)
            pictureArea.Goods(Bundle);

        var words = o.Column(14).Pad(40, 24).Grow();
        foreach (var (key, font) in new[] { (entry.Title, Font.Title), (entry.Timer, Font.Emphasis) })
            if (key != "")
                words.Text(key, font);

        foreach (var key in new[] { entry.TitleInfo, entry.DescriptionStr })
            if (key != "")
                words.Paragraph(key, Look.PrimaryText);

        if (Bundle != null)
            words.PurchasesLeft(Bundle);

        words.FlexibleSpace();
        var answers = words.Row(20, Align.Stretch).Height(68).Named("Answers");
        answers.Button("Label_NotNow", key: Key.Escape).Clicked = close;
        if (OpenDestination is not { } go)
            return;

        var button = answers.Button(Label, kind: ButtonKind.Main, key: Key.Enter).Named("Go").Grow();
        button.Colour = Look.ParseColour(entry.ButtonColor);
        button.Ink = Look.ParseColour(entry.TextColor);
        button.Clicked = () =>
        {
            RudidFireBaseEvent.HomeHUDPanelButonAction("Rich pop-up");
            close();
            go();
        };
    }

    static Image AddPicture(SceneObject field, Picture? picture) =>
        field.Box("Image").Fill().Add<Image>(i => { i.Picture = picture; i.Fit = Fit.Cover; });
}
