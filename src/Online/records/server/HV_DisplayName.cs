using System.Text.Json.Serialization;

namespace Kestrova;

/// How a player's name is shown.
[JsonConverter(typeof(JsonStringEnumConverter<HV_DisplayName>))]
public enum HV_DisplayName { UserName, FirstName, FirstName_LastName, Email, Default, Max }
