using System.Collections;
using Brinecast.Contract;
using Brinecast.Engine;

namespace Brinecast.Client;

public partial class CV_App
{
    /// <summary>Makes all that the game needs beside the tables. Runs at each arrival at the title, and keeps what was made before.</summary>
    public IEnumerator LoadDataAsync(ILoadingStepper loadingStepper)
    {
        _ = MissionStageStoryManager.Instance;
        _ = TutorialManager.Instance;
        CV_UiManager.Instance.SetLoading(false);
        loadingStepper.SetLoadingStep(0.1f);
        CV_PoolManager.Instance.Init(loadingStepper, 0.2f, 0.8f);
        yield return Wait.Until(() => CV_PoolManager.Instance.bLoaded);

        yield return Reach(0.82f);
        CV_Vibration.LoadOnOff();
        yield return Reach(0.84f);
        CV_Sound.Instance.Init();
        yield return Reach(0.88f);
        CV_Platform.Instance.LoadPushOnOff();
        _ = LiveOpsWrapper.Instance;                                 // takes up the reminders that were planned before the game was closed
        yield return Reach(0.92f);
        _ = PushNotificationService.Instance;
        yield return Reach(0.96f);
        _ = CV_CrossPromotion.Instance.Init();
        PlatformService.Instance.Iap.ConnectBilling(
            TableData.Instance.ProductList.Select(product => product.InappId).Where(id => id is not ("" or "0")), static _ => { });
        TR_AdsManager.Instance.RequestGoogleAdmob();
        yield return Reach(1);
        loadingStepper.FinishLoading();

        // Waits for the next step, or the player would never see the progress.
        IEnumerator Reach(float progress)
        {
            loadingStepper.SetLoadingStep(progress);
            yield return null;
        }
    }
}
