using System.Numerics;
using Brinecast.Contract;
using Brinecast.Engine;

namespace Brinecast.Client;

/// <summary>The page of one fishing play, from the intro to its result.</summary>
public sealed partial class LW_InGame_Ui : IBaseUi
{
    /// <summary>Sent when the player closes the popup that mends an item without mending it. The page then shows that item's card again.</summary>
    public readonly record struct SelectItemMessage;

    public tb_Stage tbStage = null!;

    // ---- the scene ----
    public LW_Rod rod = null!;
    public LW_NPC npc = null!;
    public WaterSplashOnCamera waterSplashOnCamera = null!;
    public LW_InGameRetryFishContainer retryFishContainer = null!;
    public FishMoveDatumPoint fishMoveDatumPoint = null!;

    // ---- the parts of the page ----
    public readonly LW_InGameCast castBar;
    readonly LW_InGameBrake brakeBar;
    readonly LW_InGameBiteTime BiteTimeBar;
    public readonly LW_InGameTension tensionBar;
    readonly LW_InGameTouch inGameTouch;
    public readonly LW_InGame_FishInfo fishInfo;
    public readonly LW_InGame_PartnerInfo partnerInfo;
    public readonly LW_InGame_FishingResult fishingResult;
    readonly LW_InGame_FxReadyButtons fxReadyButtons;
    public readonly LW_InGame_PartnerViewController _partnerViewController;
    public readonly PartnerTalk partnerTalk;
    public readonly LW_InGame_TutorialInfo tutorialInfo;
    public readonly LW_InGame_MasterCupInfo masterCupInfo;
    public readonly LW_CastingDistanceInfo castingDistanceInfo;
    public readonly InGame_HighComboEffect highComboEffect;
    public readonly LW_InGameNotice_CastResult noticeCastResult;
    readonly LW_InGameNotice_BrakeResult noticeBrakeResult;
    public readonly LW_InGameNotice_Strike noticeStrike;
    readonly LW_InGameNotice_Predator noticePredator;
    readonly LW_InGameNotice_FeverTime noticeFeverTime;
    readonly LW_InGameNotice_FeverResult noticeFeverResult;

    // ---- the parts of a play that have a class of their own ----
    public HookedFish hooked { get; private set; } = null!;
    public LW_Fish? fish => hooked.Fish;
    public SceneObject fishParent => hooked.FishParent;
    public PartnerSkills partnerSkills { get; private set; } = null!;
    public ReelGrip reel { get; private set; } = null!;
    public AutoPlayer autoPlayer { get; private set; } = null!;
    public SeaEffects sea { get; private set; } = null!;
    public CameraMoods cameraMoods { get; private set; } = null!;

    public readonly ReadyScreen uiButtons_Ready;
    readonly Widget uiButtons_Fishing;
    readonly Widget uiPlaceInfo, uiPartnerInfo, uiStartInfo;
    readonly Button btnPause, btnStopAuto;
    readonly Label textPlace, textPartnerLevel, textPartnerName;
    readonly Button btnReel;                             // covers the whole page, so that one can press anywhere
    readonly ReelFace reelFace;                          // the round button that the player sees; it only shows the presses

    static CV_DataManager Data => CV_DataManager.Instance;

    // ---- the view ----

    protected override void OnBuilt()
    {
        reel = new(inGameTouch);
        autoPlayer = Object.AddComponent<AutoPlayer>();
        btnReel.Object.AddComponent<ReelKey>();
        btnReel.Press += reelFace.HoldDown;
        btnReel.Release += reelFace.LetUp;
    }

    public override void Show(Parameters parameters)
    {
        base.Show(parameters);
        GameMessenger.Instance.Unregister(this);
        GameMessenger.Instance.Register<SelectItemMessage>(this, _ => uiButtons_Ready.OpenPopupItemInfo());
        GameMessenger.Instance.Register<Popup_DeviceBiteCheat.BiteCheatMessage>(this, OnMessageBiteCheat);
    }

    public override void Hide()
    {
        base.Hide();
        GameMessenger.Instance.Unregister(this);
        AllDeSpawn();
        npc.ReleaseCharacter();
        StopAllSound();
    }

    /// <summary>Prepares the page for a newly loaded scene: takes over its actors, and names the waters and the partner.</summary>
    public void InitSetting(InGame_SceneMain scene)
    {
        tbStage = Data.playerData.GetTbStage()!;
        Data.fight.Power = new();
        waterSplashOnCamera = scene.waterSplashOnCamera;
        fishMoveDatumPoint = scene.fishMoveDatumPoint;
        hooked = new(this, scene.Object.Scene);
        partnerSkills = new(this, scene.brakeArrow);
        InitPresentation(scene);

        rod = scene.rod;
        rod.Init(this);
        npc = scene.npc;
        npc.inGame = this;
        npc.SetPartner();
        retryFishContainer = scene.retryFishContainer;
        retryFishContainer.Init(this);
        CV_Camera.Instance.CameraControllerMotos(PlayView.PartnerFace, false, 1.5f);

        uiPlaceInfo.Active = uiPartnerInfo.Active = uiStartInfo.Active = false;
        textPlace.Text = tbStage.GetName();
        var partner = GameIoc.PartnerViewModel.GetSelectedPartner();
        textPartnerLevel.Text = CV_Localization.GetLevel(partner.Level);
        textPartnerName.Text = partner.Name;

        uiButtons_Ready.Init(this);
        Data.SetAutoPlay(false);
        isDeviceCheat = false;
        partnerInfo.Init(this);
        SkyManager.Instance.SetSkyForInGame();
        btnPause.Active = Data.IsStagePlay;
        partnerInfo.SetActive(!Data.IsLesson);
        if (Data.IsLesson) btnPause.Active = IsPauseAllowedInTutorial;
        masterCupInfo.Init(this);
        tutorialInfo.SetActive(false);
        fishingResult.ExpectCatch();
    }

    // The first lesson can only be paused when it is played again.
    static bool IsPauseAllowedInTutorial =>
        TutorialManager.Instance is { nowChapterIndex: > 1 } or { nowChapterIndex: 1, lastChapterIndex: > 1 };

    /// <summary>Where on the page a point of the scene is seen, counted from the page's middle.</summary>
    public Vector2 PlaceOnPage(Vector3 point)
    {
        var place = FromScreen(CV_Camera.Instance.MainCamera.ToScreen(point));
        return new(place.X - Extent.X / 2, Extent.Y / 2 - place.Y);
    }

    /// <summary>The same, but moved inwards so far that a widget of that width isn't cut off at the sides.</summary>
    public Vector2 PlaceWithin(Vector3 point, float width)
    {
        var place = PlaceOnPage(point);
        float reach = MathF.Max(0, (Extent.X - width) / 2);
        return place with { X = Math.Clamp(place.X, -reach, reach) };
    }

    // ---- pages and popups that open and close above this one ----

    public override void OnForeground(string closedName)
    {
        base.OnForeground(closedName);
        textPlace.Text = tbStage.GetName();                          // the language may have changed
        // The menu counts as well: a second Escape opens it before a closed page has faded, and then only the menu's end is told here.
        if (IsPage(closedName) || closedName == nameof(ePopupUi.InGame_PopupMenu))
        {
            SetAllEquipItemInfo();
            rod.RefreshAll();
            PartnerTheme.Stop();
            PlayEffectSeaRipple();
        }
        if (closedName == nameof(ePopupUi.Popup_PartnerCheer))
        {
            SetPartnerSkillInfo();                                   // the player may have chosen another cheer there
            _partnerViewController.SetOpenButtonInteractable(true);
        }
        if (closedName == nameof(ePageUi.Partner_Ui))                // that page has borrowed the partner's model
        {
            npc.inGame = this;
            npc.SetPartner();
            if (nowStatus == eInGameStatus.Cast_ready) SetPartnerSkillInfo();
            npc.NpcAniPlay(CV_Enum.eNpcAniValue.stand_basic_loop);
        }
        fishingResult.DelayChoice(0.5f);
        uiButtons_Ready.SetPredatorRadar();
        uiButtons_Ready.SetBtnStageMissionInfo();
        // The player may have completed a mission on that page, and then its story is told.
        // A mission that waits to begin isn't offered here, as the player may just have given it up.
        if (IsPage(closedName)
            && nowStatus == eInGameStatus.Cast_ready
            && Data.missionData.GetMissionDataInfo(tbStage.Index)?.missionStatus == eMissionStatus.Reward)
        {
            CheckStory();
        }
    }

    // The sounds end here and not where another page is asked for, as that page may never open.
    public override void OnBackground(string foregroundName)
    {
        base.OnBackground(foregroundName);
        if (IsPage(foregroundName)) StopAllSound();
        if (foregroundName == nameof(ePopupUi.Popup_PartnerCheer)) _partnerViewController.SetOpenButtonInteractable(false);
    }

    static bool IsPage(string name) => Enum.TryParse<ePageUi>(name, out _);

    public override bool IsCloseableAsBackKey() => !CV_App.Instance.isLockBackKey;

    public override void OnBackKey()
    {
        if (Data.IsLesson)
        {
            if (IsPauseAllowedInTutorial) PauseIfOffered();
            return;
        }
        var view = _partnerViewController.partnerViewStatus;
        if (view == eInGamePartnerViewStatus.Moving_View) return;
        if (view == eInGamePartnerViewStatus.Partner_View) _partnerViewController.OnBtnReturnAndViewPartner();
        else if (nowStatus == eInGameStatus.Cast_ready) OnBtnMenu();
        else if (nowStatus is eInGameStatus.Fail or eInGameStatus.Landing) fishingResult.OnBackKey();
        else if (!Data.IsCupPlay) PauseIfOffered();
    }

    /// <summary>Takes the reel away first: the player has to let go of it to use the popup, and isn't judged for that.</summary>
    public void OnBtnPause()
    {
        reel.TakeAway();
        FlowNavigationHelper.PushPopup(ePopupUi.InGame_PopupPause, new() { ["ingame_ui"] = this, ["did_ok"] = (Action)DidCallBack_Pause });
    }

    void DidCallBack_Pause()
    {
        fishInfo.SetMaxDistanceInfo();
        if (nowStatus != eInGameStatus.Cast_ready) CV_UiManager.Instance.topInfo.SetActive(false);
    }

    public void OnBtnMenu()
    {
        StopAllSound();
        FlowNavigationHelper.PushPopup(ePopupUi.InGame_PopupMenu, new() { ["ingame_ui"] = this });
    }

    public void SetAllEquipItemInfo() => uiButtons_Ready.SetAllEquipItemInfo();

    void SetPartnerSkillInfo()
    {
        partnerInfo.SetPartnerSkill();
        partnerInfo.SetReadyPartnerActiveSkill(false, true);
        partnerInfo.SetActivePartnerBuffParent(true);
        partnerInfo.SetPartnerBuffImage();
    }

    void SetViewActiveFishingButtons(bool isView)
    {
        uiButtons_Fishing.Active = isView;
        partnerInfo.SetActivePartnerBuffParent(isView);
    }
}
