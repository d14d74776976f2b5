namespace Kestrova;

/// <summary>What a dialog shows and does. Texts are keys or words.</summary>
public sealed record DialogOptions
{
    public string Title { get; init; } = "";
    public string Body { get; init; } = "";
    public string YesLabel { get; init; } = "";
    public string NoLabel { get; init; } = "";
    public Action? Yes { get; init; }
    public Action? No { get; init; }

    /// <summary>Stands for "{0}" in the body.</summary>
    public string Cost { get; init; } = "";

    /// <summary>The back key answers too: with no, or with the only answer.</summary>
    public bool BackKeyAnswers { get; init; }

    /// <summary>The dialog asks for something that can't be undone.</summary>
    public bool IsDangerous { get; init; }

    /// <summary>False: the dialog stays until the answer's action closes it.</summary>
    public bool IsSelfDestory { get; init; } = true;

    public string[] Rewards { get; init; } = [];

    /// <summary>The body as the player reads it.</summary>
    public string Question => LocalizationPlatform.GetTranslatedText(Body, Body).Fill(Cost);
}
