namespace Kestrova;

/// What a dialog shows and does. Texts are keys or words.
public sealed record DialogInputs
{
    public string Title { get; init; } = "";
    public string Body { get; init; } = "";
    public string YesLabel { get; init; } = "";
    public string NoLabel { get; init; } = "";
    public Action? Yes { get; init; }
    public Action? No { get; init; }

    /// Stands for "{0}" in the body.
    public string Cost { get; init; } = "";

    /// The back key answers too: with no, or with the only answer.
    public bool BackInput { get; init; }

    /// The dialog asks for something that can't be undone.
    public bool IsDangerous { get; init; }

    /// False: the dialog stays until the answer's action closes it.
    public bool IsSelfDestory { get; init; } = true;

    public string[] Rewards { get; init; } = [];

    /// The body as the player reads it.
    public string Question => LocalizationPlatform.GetTranslatedText(Body, Body).Fill(Cost);
}
