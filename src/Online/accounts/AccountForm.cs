namespace Kestrova;

/// <summary>What the player enters for a new Zuvez account.</summary>
public sealed record AccountForm(string UserName, string Email, string Password, string PasswordConfirm)
{
    internal (string Name, string Value)[] Fields =>
        [("username", UserName), ("email", Email), ("password", Password), ("password_confirm", PasswordConfirm)];

    /// <summary>Why the form can't be sent; null when it can.</summary>
    public string? Problem => Fields.Any(entry => entry.Value == "") ? "You have an empty field"
        : Password != PasswordConfirm ? "Passwords are mismatch."
        : !Email.Contains('@') ? "E Mail address is invalid"
        : null;
}
