namespace HVPlugins;

/// What a sign-in with one kind of account must be able to do. Each callback comes once.
public abstract class SignInProvider
{
    public abstract bool IsProviderAvailable();
    public abstract void Login(Action<LogInResult> callback);
    public abstract void Logout(Action<LogOutResult> callback);
    public abstract void IsLoginValid(Action<LoginValidationResult> callback);
}
