using System.Text.Json.Serialization;

namespace Kestrova;

/// <summary>How a player's name is shown.</summary>
[JsonConverter(typeof(JsonStringEnumConverter<HV_DisplayName>))]
public enum HV_DisplayName { UserName, FirstName, FirstName_LastName, Email, Default, Max }
