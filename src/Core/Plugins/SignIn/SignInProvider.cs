namespace HVPlugins;

/// <summary>Nothing in the game uses this. What a sign-in with one kind of account must be able to do. It keeps each callback until the platform has answered.</summary>
public abstract class SignInProvider
{
    protected Action<LogInResult>? loginCallback;
    protected Action<LogOutResult>? logoutCallback;
    protected Action<LoginValidationResult>? validationCallback;

    public abstract void Login(Action<LogInResult>? callback);
    public abstract void Logout(Action<LogOutResult>? callback);
    public abstract void IsLoginValid(Action<LoginValidationResult>? callback);

    // The platform's answers.
    public abstract void OnLogin(LogInResult resultData);
    public abstract void OnLogout(LogOutResult resultData);
    public abstract void OnValidation(LoginValidationResult validationResult);

    public abstract bool IsProviderAvailable();
}
