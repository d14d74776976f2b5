namespace Services;

/// <summary>
/// How well the services' own pilots fly in an event. <paramref name="Par"/> is the points of an average flight. The others move the logarithm of a
/// flight's points: <paramref name="Field"/> for all pilots alike, <paramref name="Skill"/> and <paramref name="Taste"/> by pilot, <paramref name="Luck"/> by flight, and <paramref name="Learns"/> with each further flight.
/// </summary>
sealed record Measures(double Par, double Field, double Skill, double Taste, double Luck, double Learns);
