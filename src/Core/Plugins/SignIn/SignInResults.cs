namespace HVPlugins;

public enum UserCredentialState { Authorized, Revoked, NotFound }

public abstract record Result
{
    /// <summary>Empty for success.</summary>
    public string ErrorMsg { get; init; } = "";
    public bool IsError => ErrorMsg.Length > 0;
}

public record LoginValidationResult : Result
{
    public UserCredentialState CredentialState { get; init; }
    public bool IsLoginValid => !IsError && CredentialState == UserCredentialState.Authorized;
}

public sealed record LogInResult : LoginValidationResult
{
    public UserInfo? UserInfo { get; init; }
}

public sealed record LogOutResult : Result;
