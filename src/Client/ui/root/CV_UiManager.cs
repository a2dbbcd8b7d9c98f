using Brinecast.Engine;

namespace Brinecast.Client;

/// <summary>What all screens share and what stays when they change: the top bar, the busy indicator, the notices.</summary>
public sealed class CV_UiManager : CV_Singleton_SceneUnit<CV_UiManager>, ILoadingStepper
{
    public LW_TopInfo topInfo { get; private set; } = null!;
    public BusyIndicator innerLoading { get; private set; } = null!;
    public NotifyMessage notifyMessage { get; private set; } = null!;
    public NotifyCompleteMissionObj notifyCompleteMissionObj { get; private set; } = null!;
    public ShareBrand shareBrand { get; private set; } = null!;
    bool _isTouchedInVain;                               // since the game began to wait for the server

    protected override void OnCreate()
    {
        base.OnCreate();
        Object.AddComponent<Overlay>().Order = FlowNavigation.RootOrder;
        var bar = new SceneObject("TopBar", Object).AddComponent<Overlay>();
        bar.Order = FlowNavigation.TopBarOrder;
        topInfo = Templates.Current.Open<LW_TopInfo>(bar.Object);
        notifyMessage = Hidden<NotifyMessage>();
        notifyCompleteMissionObj = Hidden<NotifyCompleteMissionObj>();
        innerLoading = Hidden<BusyIndicator>();
        shareBrand = Hidden<ShareBrand>();
        topInfo.SetActive(false);

        T Hidden<T>() where T : View
        {
            var view = Templates.Current.Open<T>(Object);
            view.Active = false;
            return view;
        }
    }

    /// <summary>Shows the top bar as a page needs it.</summary>
    public void PostChangeUI(ePageUi page)
    {
        if (page == ePageUi.Title_Ui)
        {
            topInfo.SetActive(false);
            return;
        }
        if (page == ePageUi.InGame_Ui)
        {
            topInfo.SetMode(eTopInfoMode.InGame);
            return;
        }

        // In the harbour new players see the bar only after the first lesson, as nothing in it matters before.
        topInfo.SetActive(page != ePageUi.Lobby_Ui || TutorialManager.Instance.lastChapterIndex > 1);
        topInfo.SetMode(page == ePageUi.Lobby_Ui ? eTopInfoMode.Lobby : eTopInfoMode.Contents);
        topInfo.SetTopMenuTitle(TitleOf(page));
    }

    static string TitleOf(ePageUi page) => page switch
    {
        ePageUi.SelectMap_Ui => CV_Localization.GetTextCommon("Common_SelectMap"),
        ePageUi.FishTank_Ui => CV_Localization.GetTextCommon("Common_FishTank"),
        ePageUi.Partner_Ui => CV_Localization.GetTextCommon("Common_Partner"),
        ePageUi.Shop_Ui => CV_Localization.GetTextCommon("Common_Shop"),
        ePageUi.Inventory_Ui => CV_Localization.GetTextCommon("Common_Inventory"),
        ePageUi.Collection_Ui => CV_Localization.GetTextCommon("Common_FishBook"),
        ePageUi.Mail_Ui => CV_Localization.GetTextCommon("Common_Mail"),
        ePageUi.Ranking_Ui => CV_Localization.GetTextCommon("Common_Ranking"),
        ePageUi.MasterCup_Ui => CV_Localization.GetText("InGame_Menu_MasterCup", eTextCategory.InGame),
        _ => ""
    };

    /// <summary>
    /// Shows or hides the busy indicator. Calls aren't counted: the last one decides, except that the indicator stays for whoever has touched the
    /// screen in vain. It doesn't stop touches; BlockInput does.
    /// </summary>
    public void SetLoading(bool shown) => innerLoading.Active = shown || _isTouchedInVain && Stage.Current.IsBlocked;

    /// <summary>
    /// Blocks touches and the back key until the returned object is disposed. Used during a request, so that nothing is sent twice.
    /// </summary>
    public static IDisposable BlockInput() => Stage.Current.Block();

    // Shows whoever touches the screen why nothing happens, until the last reply has come.
    protected override void OnUpdate()
    {
        _isTouchedInVain = Stage.Current.IsBlocked && (_isTouchedInVain || Input.Current.Finger.Began);
        if (_isTouchedInVain) SetLoading(true);
    }

    public void StartLoading() => SetLoading(true);
    public void SetLoadingStep(float progress) { }
    public void FinishLoading() => SetLoading(false);
}
