namespace Kestrova;

public sealed partial class CloudSave
{
    bool isDeleting;

    /// The account goes last: with it the right to delete the rest.
    Steps Delete(Action done, Action failed)
    {
        if (!ClearUserDataFromServer.IsNeeded)
        {
            done();
            yield break;
        }
        isHeld = isDeleting = true;   // or a save would bring it all back
        while (isBusy && isDeleting)
            yield return Wait.NextFrame;
        if (Login.Current is null && !IsSignedOut)
            yield return Until(StartTask(LogIn()));
        if (isDeleting && Login.Current is { } login)
        {
            var (scores, save) = (GameService.DeleteScores(login), GameService.DeleteSave(login));
            yield return Until(scores);
            yield return Until(save);
            if (isDeleting && scores.Succeeded && save.Succeeded)
            {
                var player = GameService.DeletePlayer(login);
                yield return Until(player);
                if (isDeleting && player.Succeeded)
                {
                    done();
                    yield break;
                }
            }
        }
        isHeld = false;
        failed();
    }

    /// The player has changed his mind. What is gone there already comes back with the next save.
    public void StopDeletion() => isDeleting = false;
}
