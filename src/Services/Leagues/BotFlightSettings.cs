namespace Services;

/// <summary>How well the services' own pilots fly in an event. All values but <paramref name="Par"/> change the logarithm of a flight's points.</summary>
/// <param name="Par">The points of an average flight.</param>
/// <param name="Field">Changes the flights of all pilots alike.</param>
/// <param name="Skill">How much the skill of the pilots counts.</param>
/// <param name="Taste">How much a pilot's results differ from event to event.</param>
/// <param name="Luck">How much a pilot's flights differ within an event.</param>
/// <param name="Learns">How much pilots improve with each further flight.</param>
sealed record BotFlightSettings(double Par, double Field, double Skill, double Taste, double Luck, double Learns);
