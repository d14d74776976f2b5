/*
 * Checks the hunt for VIPs, in which a player finds a target by holding the aim on it long enough.
 * The test class starts a flight with the HUD open before a test and disposes of it afterwards.
 * Car builds the vehicles, Aim holds the mouse button for a while, and the markers and counters
 * show what was found.
 */
namespace Kestrova.Tests;

public sealed class VipHuntTests : IDisposable
{
    readonly Flight flight = new([WeaponType.Cannon_K4C1], _ =>
    {
        Game.Current.Window.Set(1280, 720);
        RUDID_PanelManager.GoToState(CanvasHUDMain.Name);
    });

    public void Dispose() => flight.Dispose();

    static SceneObject Car(float x, UnitType type = UnitType.VIP)
    {
        var car = Skirmish.Enemy(type, new(x, 0, 0));
        car.Tag = "Vehicle";
        car.Add<VIPVehicleScript>();
        car.Add<UIUnitScript>();
        return car;
    }

    static bool IsFound(SceneObject car) => car.Get<UIUnitScript>()!.m_IdentMarker!.IsChallenge;

    void Aim(float seconds)
    {
        flight.Game.Input.Post(InputEvent.Press(Key.MouseLeft));
        flight.Game.Run(seconds);
        flight.Game.Input.Post(InputEvent.Release(Key.MouseLeft));
        // Lets the game take in the release, so that the next Aim counts as a new one.
        flight.Game.Run(0.1f);
    }

    [Fact]
    public void A_player_who_keeps_the_aim_on_VIPs_finds_them()
    {
        var car = Car(0);
        var other = Car(60);
        // Stands where the first VIP does but is not on the list, so aiming there must not mark
        // it.
        var escort = Car(0, UnitType.Jeep);
        var hunt = flight.Drone.Owner.Add<FindVIP>(f => { f.m_allVIPGO = [car, other]; f.m_waitTimeToFindVIP = 2; });
        flight.Game.Run(0.1f);
        Aim(1.8f);
        // Together 3.6 seconds, more than the 2 needed, but letting go starts the count afresh.
        Aim(1.8f);
        Assert.False(IsFound(car));
        Aim(2.2f);
        Assert.True(IsFound(car));
        Assert.False(IsFound(other));
        Assert.False(IsFound(escort));
        Aim(3);
        Assert.Equal(1, hunt.m_noOfVIPFound);   // the same person counts once
        Assert.False(hunt.m_allVIPFounds);
        car.Active = false;
        // Takes the place of the first VIP, which is now switched off, so the unchanged aim meets
        // it.
        other.Position = default;
        Aim(2.2f);
        Assert.True(hunt.m_allVIPFounds);
        Assert.Equal(2, Skirmish.Stat("FindVIPs"));
    }

    /// <summary>
    /// With five cars, 0 and 9 are no usable numbers to draw, and all five stay VIPs.
    /// </summary>
    [Theory, InlineData(2, 2), InlineData(0, 5), InlineData(9, 5)]
    public void Only_the_drawn_units_are_VIPs_and_the_others_ordinary_cars(int wantedCount, int expectedVipCount)
    {
        List<SceneObject> cars = [.. Enumerable.Range(1, 5).Select(i => Car(i * 50))];
        flight.Drone.Owner.Add<FindVIP>(f =>
        {
            f.m_allVIPGO = cars;
            f.m_randomizeVIP = true;
            f.m_desiredRandomVIPNo = wantedCount;
        });
        flight.Game.Run(0.1f);
        Assert.Equal(expectedVipCount, cars.Count(car => TypeInfoScript.UnitTypeOf(car) == UnitType.VIP && car.Get<VIPVehicleScript>() != null));
        // A car not drawn becomes a Jeep and also loses its VIP script.
        Assert.Equal(5 - expectedVipCount, cars.Count(car => TypeInfoScript.UnitTypeOf(car) == UnitType.Jeep && car.Get<VIPVehicleScript>() is null));
    }
}
