namespace Kestrova;

/// <summary>What the player enters for a new Zuvez account.</summary>
public sealed record AccountForm(string UserName, string Email, string Password, string PasswordConfirm)
{
    internal (string Name, string Value)[] Fields =>
        [("username", UserName), ("email", Email), ("password", Password), ("password_confirm", PasswordConfirm)];

    /// <summary>Why the form can't be sent; null when it can.</summary>
    public string? Problem
    {
        get
        {
            if (Fields.Any(entry => entry.Value == ""))
                return "You have an empty field";

            if (Password != PasswordConfirm)
                return "Passwords are mismatch.";

            return Email.Contains('@') ? null : "E Mail address is invalid";
        }
    }
}
