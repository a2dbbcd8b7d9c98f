using Brinecast.Contract;

namespace Brinecast.Server;

static class MissionEndpoints
{
    const int AllTypes = -1;

    public static MissionInfoListService.ResponseContext List(Visit visit, MissionInfoListService.RequestContext request) => new()
    {
        missions = [.. visit.Account.Missions.Where(mission => request.mission_type == AllTypes || mission.type == request.mission_type)],
    };

    public static MissionInfoService.ResponseContext Info(Visit visit, MissionInfoService.RequestContext request) =>
        new() { mission = visit.Account.Missions.Find(mission => mission.mission_idx == request.mission_idx) };
}
