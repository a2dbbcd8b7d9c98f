namespace Brinecast.Client;

// Tells the stories of the missions.
public sealed class MissionStageStoryManager : CV_Singleton_SceneUnit<MissionStageStoryManager>
{
    public void CheckStageMissionStory(Action didOk) => didOk();
    public void OpenMissionStageInfo(MissionDataInfo mission) { }
}
