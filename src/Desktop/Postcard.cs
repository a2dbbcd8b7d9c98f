using Brinecast.Art;
using Brinecast.Client;
using Brinecast.Engine;

namespace Brinecast.Desktop;

/// <summary>Saves three moments of the game side by side, as the README shows them: the harbour, a fight and a catch.</summary>
sealed class Postcard : Component
{
    public static readonly (int Width, int Height) Size = (420, 746);
    const float LongestWay = 90, Settled = 4, WellUnderWay = 6;      // seconds; WellUnderWay is how long the fight runs before its picture

    public static bool Save(World world, WindowHost window, string file)
    {
        var host = new HeadlessHost(world);
        if (!host.RunUntil(static () => !FlowNavigation.Instance.IsChangingScene && FlowNavigationHelper.HasPage(ePageUi.Lobby_Ui), LongestWay))
            return AutoCasts.Stop("The harbour does not open.");
        Settle();
        var moments = new List<Pixels> { window.TakePicture() };

        var home = new SceneObject(nameof(Postcard));
        world.Scenes.KeepOnLoad(home);
        home.AddComponent<Postcard>().StartRoutine(DirectPlay.Leave(Options.FirstStage));
        LW_InGame_Ui? play = null;
        if (!host.RunUntil(
            () => (play = FlowNavigationHelper.GetPageViewController<LW_InGame_Ui>(ePageUi.InGame_Ui))?.nowStatus == eInGameStatus.Cast_ready,
            LongestWay)) return AutoCasts.Stop("The play does not open.");
        PlayByItself();
        if (!host.RunUntil(() => play!.nowStatus == eInGameStatus.Fighting, LongestWay)) return AutoCasts.Stop("No fish bites.");
        play!.OnBtnStopAuto();                                       // this hides the button that stops auto play, which would be in the picture
        PlayByItself();
        host.Run(WellUnderWay);
        moments.Add(window.TakePicture());
        if (!host.RunUntil(() => play.nowStatus == eInGameStatus.Landing, LongestWay)) return AutoCasts.Stop("The fish was not landed.");
        CV_DataManager.Instance.SetAutoPlay(false);                  // or the game would cast again
        Settle();
        moments.Add(window.TakePicture());
        Gallery.SaveSheet(file, moments.Count, [.. moments]);
        return true;

        // Gives everything time to come to rest, and closes the boxes that have opened.
        void Settle()
        {
            do host.Run(Settled); while (ClosesBox());
        }

        void PlayByItself()
        {
            CV_DataManager.Instance.SetAutoPlay(true);
            play!.autoPlayer.Follow();
        }
    }

    // Closes the box on top, such as the news at the start. False when there is none.
    static bool ClosesBox()
    {
        if (FlowNavigation.Instance.History[^1].uiEntity is not PopupViewController box) return false;
        if (box.IsCloseableAsBackKey()) FlowNavigationHelper.BackKey();
        else box.Object.GetComponentsInChildren<Button>(includeInactive: false)[^1].Tap();
        return true;
    }
}
