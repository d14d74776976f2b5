namespace Kestrova;

/// <summary>Shows a drone or a weapon as a model behind the menu, one at a time.</summary>
public sealed class RudidWeaponManager : Component
{
    static readonly CurrentInstance<RudidWeaponManager> instance = new();

    public static RudidWeaponManager? Instance => instance.Value;

    /// <summary>Raise this to show the model of a drone or weapon behind the menu. The text is the key of the drone or weapon.</summary>
    public static readonly Signal<ModelType, string> OnSetUnitEvent = new();

    /// <summary>The platform on which models stand.</summary>
    public SceneObject _Base = null!;

    SceneObject? _currentObj { get => field.NullIfDestroyed(); set; }
    RudidWeaponAnimationController? _AnimController { get => field.NullIfDestroyed(); set; }

    protected override void OnCreated()
    {
        if (Instance != null)
        {
            Owner.Destroy();
            return;
        }

        instance.Value = this;
        Listen(OnSetUnitEvent, Show);
    }

    void Show(ModelType type, string name)
    {
        var isDrone = type == ModelType.Zuvez;
        AudioManagerScript.PlayAudioClip(isDrone ? MenuAudioClipTypes.RudidTransition : MenuAudioClipTypes.WeaponTransition);
        var path = isDrone ? StaticDataFinder.GetRudid(name)?.GetAssetsPath : StaticDataFinder.GetWeapon(name)?.GetAssetsPath;
        if (path is null || Resources.Template(path) is not { } template)
        {
            Game.Current.Log.Error($"Invalid Unit UI! {name}");
            return;
        }

        _currentObj?.Destroy();
        _currentObj = template.New(parent: _Base);
        _AnimController = _currentObj.Get<RudidWeaponAnimationController>();
        _AnimController?.EnableUnit();   // resets its position, rotation and scale
    }

    /// <summary>Removes the model when the player leaves the screen.</summary>
    public void DestoryModelOnScreenChange()
    {
        if (_AnimController is { } controller)
            controller.PlayExitAnimtion();
        else
            _currentObj?.Destroy();
    }
}
