namespace Brinecast.Client;

// The videos that players may watch for a gift. On the desktop nobody shows any.
public sealed class TR_AdsManager : CV_Singleton<TR_AdsManager>
{
    public bool IsAdmobRewardLoad => false;
    public void Show(Action rewarded, Action failed, bool reload) => failed();
}
