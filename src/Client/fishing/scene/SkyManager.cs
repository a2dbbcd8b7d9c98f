namespace Brinecast.Client;

public sealed class SkyManager : CV_Singleton_SceneUnit<SkyManager>
{
    public void SetActive(bool isActive) { }
    public void SetSkyForInGame() { }
}
