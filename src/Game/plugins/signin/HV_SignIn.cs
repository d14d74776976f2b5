namespace HVPlugins;

public enum Provider { Apple }

/// Signs the player in with an account of the platform. No provider belongs to this build.
public static class HV_SignIn
{
    sealed class Providers : Dictionary<Provider, SignInProvider>;

    static readonly PerGame<Providers> providersDict = new();

    public static void Add(Provider name, SignInProvider provider) => providersDict.Value[name] = provider;

    public static bool IsProviderAvailable(Provider name) => Find(name)?.IsProviderAvailable() ?? false;

    public static void Login(Provider name, Action<LogInResult> callback)
    {
        if (Find(name) is { } provider)
            provider.Login(callback);
        else
            callback(new() { ErrorMsg = Unsupported(name) });
    }

    public static void Logout(Provider name, Action<LogOutResult> callback)
    {
        if (Find(name) is { } provider)
            provider.Logout(callback);
        else
            callback(new() { ErrorMsg = Unsupported(name) });
    }

    static SignInProvider? Find(Provider name) => providersDict.Value.GetValueOrDefault(name);
    static string Unsupported(Provider name) => $"SignIn Provide {name} not supported";
}
