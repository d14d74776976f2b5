namespace Kestrova;

public sealed partial class CloudSave
{
    bool isDeleting;

    /// <summary>Deletes scores and save first, and the account last: without it, nothing else may be deleted.</summary>
    Steps Delete(Action done, Action failed)
    {
        if (!ClearUserDataFromServer.IsNeeded)
        {
            done();
            yield break;
        }

        isDeleting = true;
        isUploadPaused = true;   // a save would bring everything back; after a success the game starts over
        while (isBusy && isDeleting)
            yield return Wait.NextFrame;

        if (Login.Current is null && !IsSignedOut)
            yield return Until(StartTask(LogIn()));

        if (isDeleting && Login.Current is { } login)
        {
            var scores = GameService.DeleteScores(login);
            var save = GameService.DeleteSave(login);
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

        isUploadPaused = false;
        failed();
    }

    /// <summary>Stops the deletion. What is already gone on the services comes back with the next save.</summary>
    public void StopDeletion() => isDeleting = false;
}
