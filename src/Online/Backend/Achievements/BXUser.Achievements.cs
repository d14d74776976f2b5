/*
 * Lets a user object request its own achievements; the answer arrives through Events.Achievements.
 */
namespace Brevix;

public sealed partial class BXUser
{
    public void FetchAchievements(string? TAG = null) => BXManager.FetchUserAchievements(this, TAG);
}
