using System.Collections;
using Brinecast.Contract;
using Brinecast.Engine;

namespace Brinecast.Client;

public partial class CV_App
{
    // Makes all that the game needs, once the tables are there. Each arrival at the title runs it; what is made already stays.
    public IEnumerator LoadDataAsync(ILoadingStepper loadingStepper)
    {
        _ = MissionStageStoryManager.Instance;
        _ = TutorialManager.Instance;
        CV_UiManager.Instance.SetLoading(false);
        CV_PoolManager.Instance.Init(loadingStepper, 0.1f, 1);
        yield return Wait.Until(() => CV_PoolManager.Instance.bLoaded);
        CV_Vibration.LoadOnOff();
        CV_Sound.Instance.Init();
        CV_Platform.Instance.LoadPushOnOff();
        _ = PushNotificationService.Instance;
        PlatformService.Instance.Iap.ConnectBilling(TableData.Instance.ProductList.Where(ShopRules.IsForCash).Select(product => product.InappId), static _ => { });
        PlatformService.Instance.Game.SetDefaultLeaderboard(Leaderboard.Season);
        TR_AdsManager.Instance.RequestGoogleAdmob();
        _ = CV_CrossPromotion.Instance.Init();
        loadingStepper.FinishLoading();
    }
}
