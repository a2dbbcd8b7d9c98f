using Brinecast.Contract;
using Brinecast.Engine;

namespace Brinecast.Client;

// The page of one fishing play, from the intro to its result.
public sealed partial class LW_InGame_Ui : IBaseUi
{
    public tb_Stage tbStage;

    // ---- the scene ----
    public LW_Rod rod;
    public LW_NPC npc;
    public WaterSplashOnCamera waterSplashOnCamera;
    public LW_InGameRetryFishContainer retryFishContainer;
    public FishMoveDatumPoint fishMoveDatumPoint;
    public SceneObject brakeArrow;
    public SceneObject? waterRenderer;
    public SceneObject fishParent, originFishParent, predatorParent;     // what moves; the models hang below
    public SceneObject? fishTransform, predatorFishTransform;            // the models
    public LW_Fish? fish, predatorFish;

    // ---- the parts of the page ----
    public readonly LW_InGameCast castBar;
    public readonly LW_InGameBrake brakeBar;
    public readonly LW_InGameBiteTime BiteTimeBar;
    public readonly LW_InGameTension tensionBar;
    public readonly LW_InGameTouch inGameTouch;
    public readonly LW_InGame_FishInfo fishInfo;
    public readonly LW_InGame_PartnerInfo partnerInfo;
    public readonly LW_InGame_FishingResult fishingResult;
    public readonly LW_InGame_FxReadyButtons fxReadyButtons;
    public readonly LW_InGame_PartnerViewController _partnerViewController;
    public readonly LW_InGame_TutorialInfo tutorialInfo;
    public readonly LW_InGame_MasterCupInfo masterCupInfo;
    public readonly LW_InGame_MasterCupRankingInfo masterCupRankingInfo;
    public readonly LW_CastingDistanceInfo castingDistanceInfo;
    public readonly InGame_HighComboEffect highComboEffect;
    public readonly LW_InGameNotice_CastResult noticeCastResult;
    public readonly LW_InGameNotice_BrakeResult noticeBrakeResult;
    public readonly LW_InGameNotice_Strike noticeStrike;
    public readonly LW_InGameNotice_Predator noticePredator;

    public void InitSetting(InGame_SceneMain scene) { }
    public void SetPartnerNotice(Widget parent, string text, int emotion, float duration) { }
    public void DespawnInGamePartnerNotice() { }
    public void SetFishEscapePartnerNotice(bool _isTensionFail) { }
}
