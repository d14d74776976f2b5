namespace HVPlugins;

public enum Provider { Apple }

/// <summary>Nothing in the game uses this. Signs the player in with an account of the platform. This build has no provider.</summary>
public static class HV_SignIn
{
    sealed class Providers : Dictionary<Provider, SignInProvider>;

    static readonly PerGame<Providers> providersDict = new();

    public static void Add(Provider providerName, SignInProvider provider) => providersDict.Value[providerName] = provider;

    public static void Login(Provider providerName, Action<LogInResult>? callback)
    {
        HVPluginsLogs.Log("HV_SignIn->>Login->>Called");
        if (GetProvider(providerName) is { } provider)
            provider.Login(callback);
        else
            callback?.Invoke(new() { ErrorMsg = GetUnsupportedMessage(providerName) });
    }

    public static void Logout(Provider providerName, Action<LogOutResult>? callback)
    {
        if (GetProvider(providerName) is { } provider)
            provider.Logout(callback);
        else
            callback?.Invoke(new() { ErrorMsg = GetUnsupportedMessage(providerName) });
    }

    public static bool IsProviderAvailable(Provider providerName) =>
        GetProvider(providerName)?.IsProviderAvailable() ?? false;

    static SignInProvider? GetProvider(Provider providerName) => providersDict.Value.GetValueOrDefault(providerName);
    static string GetUnsupportedMessage(Provider providerName) => $"SignIn Provide {providerName} not supported";
}
