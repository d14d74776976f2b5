namespace Kestrova;

/// What a new Zuvez account needs.
public sealed record AccountForm(string UserName, string Email, string Password, string PasswordConfirm)
{
    internal (string Name, string Value)[] Fields =>
        [("username", UserName), ("email", Email), ("password", Password), ("password_confirm", PasswordConfirm)];

    /// Why it can't be sent; nothing when it can.
    public string? Problem => Fields.Any(one => one.Value == "") ? "You have an empty field"
        : Password != PasswordConfirm ? "Passwords are mismatch."
        : !Email.Contains('@') ? "E Mail address is invalid"
        : null;
}
