using static Brevix.Events.Groups.Clan;

namespace Brevix;

public static partial class Groups
{
    /// <summary>
    /// All requests about clans and factions. 'TAG' is the caller's own mark, which comes back with the event that answers the call; it has nothing
    /// to do with a clan's tag.
    /// </summary>
    public static partial class Manager
    {
        /// <summary>Lists clans, whatever their tags: <paramref name="TAG"/> only comes back with the event, so that the caller knows the reply.</summary>
        public static void ListClans(string? TAG = null) =>
            BXRequest.Get($"groups/clan/list", TAG).Send(OnClanListFailed, reply =>
            {
                var clans = ReadClans(reply);
                return () => OnClanListRetrieved.Raise(clans, TAG);
            });

        public static void SearchClans(IReadOnlyDictionary<string, string> queries, int start = 0, int? limit = null,
            string? TAG = null) =>
            BXRequest.Post($"groups/clan/search", TAG)
                .AddQueries(queries)
                .Add("start", start)
                .Add("limit", limit)
                .Send(OnClanSearchFailed, reply =>
                {
                    var clans = ReadClans(reply);
                    var count = reply.Find("total_count", -1L);
                    return () => OnClanSearchCompleted.Raise(clans, count, TAG);
                });

        static List<BXClan> ReadClans(JsonMap reply) => reply.GetList<JsonMap>("clans").ConvertAll(data => new BXClan(data));

        public static void GetClanDetails(string clan_id, string? TAG = null) => GetClanDetails(new BXClan(clan_id), TAG);

        public static void GetClanDetails(BXClan clan, string? TAG = null) =>
            BXRequest.Get($"groups/{clan}", TAG).Send(OnClanDetailsFailed, reply =>
            {
                clan.update(reply.Get<JsonMap>("clan"));
                return () => OnClanDetailsRetrieved.Raise(clan, TAG);
            });

        public static void ListAvailableClanPermissions(string? TAG = null) =>
            BXRequest.Get($"groups/clan/perms", TAG).Send(OnClanPermissionListFailed, reply =>
            {
                var all = reply.GetList<List<object?>>("available_perms").ToDictionary(permission => (string)permission[0]!, permission => (bool)permission[1]!);
                return () => OnClanPermissionsRetrieved.Raise(all, TAG);
            });

        public static void ListAvailableClanRoles(string? TAG = null) =>
            BXRequest.Get($"groups/clan/roles", TAG).Send(OnClanRoleListFailed, reply =>
            {
                var roles = reply.Get<List<object?>>("roles").OfType<JsonMap>().Select(BXClanRole.Read).ToList();
                return () => OnClanRolesRetrieved.Raise(roles, TAG);
            });

        public static void ListClanConfigs(string? TAG = null) =>
            BXRequest.Get($"groups/clan/configs", TAG).Send(OnClanConfigListFailed, reply =>
            {
                var configs = reply.GetList<JsonMap>("configs").ConvertAll(BXGroupConfig.Read);
                return () => OnClanConfigRetrieved.Raise(configs, TAG);
            });

        /// <summary>Finds the configuration of this type; the list has one entry or none.</summary>
        public static void ListConfigDetails(string config_type, string? TAG = null) =>
            BXRequest.Get($"groups/clan/configs/{config_type}", TAG).Send(OnClanConfigListFailed, reply =>
            {
                List<BXGroupConfig> found = reply.GetNullable<JsonMap>("config") is { } config ? [BXGroupConfig.Read(config)] : [];
                return () => OnClanConfigRetrieved.Raise(found, TAG);
            });
    }
}
