namespace Services;

/// <summary>
/// How well the services' own pilots fly in an event. 'Par' is the points of an average flight. The others move the logarithm of a
/// flight's points: 'Field' for all pilots alike, 'Skill' and 'Taste' by pilot, 'Luck' by flight, and 'Learns' with each further flight.
/// </summary>
sealed record Measures(double Par, double Field, double Skill, double Taste, double Luck, double Learns);
