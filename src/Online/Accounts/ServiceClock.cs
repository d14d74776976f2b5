using System.Globalization;

namespace Kestrova;

/// <summary>Asks the services for the time until they answer, and again after each pause of the game, whose length is unknown.</summary>
public sealed class ServiceClock : Component
{
    const float UpdateInterval = 5;

    bool isKnown;

    protected override void OnStarted() => StartTask(Run());

    protected override void OnProgramPaused(bool paused)
    {
        if (!paused)
            isKnown = false;
    }

    Steps Run()
    {
        while (true)
        {
            if (!isKnown && OnlineServices.Url != "")
            {
                var answer = Web.Get(OnlineServices.Url + "ServerTime/currentTimeGMT.php");
                yield return Until(answer);
                if (answer.Succeeded && long.TryParse(answer.Text, NumberStyles.None, CultureInfo.InvariantCulture, out var seconds))
                {
                    ServerTime.Set(seconds);
                    isKnown = true;
                }
            }

            ServerTime.OnTimerUpdate.Raise(ServerTime.RealTime, ServerTime.IsOnline);
            yield return RealSeconds(UpdateInterval);
        }
    }
}
