/*
 * Switches the page between the fight and its outcomes: a catch, an escape, the landing, or a
 * predator's attack. EnterFighting resets the totals and hands over the reel, and HideFightingInfo
 * clears the fight's display for both catch and escape. Each phase also passes its status to the
 * fish, so a fish has to exist when one of them is entered. The predator's phase hides the
 * controls but leaves the damage numbers and the cup's clock alone.
 */
using Brinecast.Engine;
using static Brinecast.Contract.CV_Enum;
using static Brinecast.Client.eInGameStatus;

namespace Brinecast.Client;

// What the page does when the fight begins, when it ends, and when a predator takes the fish.
partial class LW_InGame_Ui
{
    void EnterFighting()
    {
        SetViewActiveFishingButtons(true);
        partnerInfo.SetReadyPartnerActiveSkill(true, true);
        btnStopAuto.Active = Data.CheckAutoPlay();
        CV_Camera.Instance.SetActiveZoom(true);
        CV_Camera.Instance.SetIsActiveFightingFov(true);
        CV_Sound.Instance.StopEffect(eSound.FX_Environ_Sea);
        CV_Sound.Instance.StopEffect(eSound.FX_Environ_Gull);
        CV_Sound.Instance.PlayBgm(Data.fishData.tbFish.Rarity >= 5 ? eSound.BGM_Fighting_Boss : eSound.BGM_Fighting);
        tensionBar.SetActive(true, false);
        // Both totals belong to one fight. Without the reset, damage and seconds of the last fish
        // would be added to this one, and the cup's clock, which starts at 0 below, would jump as
        // soon as it was fed from fightingTime.
        totalFishDamage = 0;
        fightingTime = 0;
        fishDamageParent.Alpha = 1;
        masterCupInfo.SetStartFighting();
        fish!.SetStatus(Fighting);
        SetFightingCamera(0.2f);
        reel.Unwind();
        if (btnReel.IsHeld) OnReelPress();               // many grasp the reel while the strike is still shown
    }

    void EnterFishCatch()
    {
        boat.InitBoatRotation();
        masterCupInfo.SetActive(false);
        CV_Vibration.Success();
        StopAllSound();
        waterSplashOnCamera.ActiveSplash(fish?.Object);
        HideFightingInfo();
        castBar.SetActive(false);
        brakeBar.SetActive(false);
        hooked.RemoveWake();
        fish!.SetStatus(Fish_catch);
        Drip(6);
        cameraMoods.SetCatchCamera(fishParent, fish.GetFishScale());
    }

    void HideFightingInfo()
    {
        SetViewActiveFishingButtons(false);
        partnerInfo.SetReadyPartnerActiveSkill(false, true);
        btnReel.Active = false;
        tensionBar.SetActive(false, true);
        fishDamageParent.Alpha = 0;                      // or the number of the last hit would hang beside the caught fish
        feverActiveInfo.SetActive(false);
        noticeFeverTime.SetActive(false);
        noticeFeverResult.SetActive(false);
        partnerTalk.Silence();
    }

    void EnterFishEscape()
    {
        boat.InitBoatRotation();
        masterCupInfo.SetActive(false);
        CV_Vibration.Fail();
        StopAllSound();
        CV_Sound.Instance.PlayEffect(eSound.FX_Rod_Cut);
        PlayEffectSeaRipple();
        // Drops delayed calls that were planned during the fight, so that they do not run after
        // the fish is gone.
        CancelInvoke();
        HideFightingInfo();
        fish!.SetStatus(Fish_escape);
        SetFightingCamera(0);
    }

    void EnterLanding()
    {
        PlayEffectSeaRipple();
        CancelInvoke();
        // Puts time back to full speed, whatever slowed it before, so that the landing does not
        // run in slow motion.
        Time.Scale = 1;
        ShowWhiteFadeEffect();
        SetActiveLandingLine(true);
        SetLandingLineColors();
        fish!.SetStatus(Landing);
        hooked.RemoveWake();
        cameraMoods.SetLandingCamera(fish.GetFishScale());
        fishingResult.SetResult(true);
    }

    void EnterPredation()
    {
        CV_Sound.Instance.StopBgm(eSound.BGM_Fighting);
        tensionBar.SetActive(false, false);
        SetViewActiveFishingButtons(false);
        partnerInfo.SetReadyPartnerActiveSkill(false, true);
        // Uses up the reservation, so that the same one cannot bring a second attack.
        Data.fishData.IsReservePredator = false;
        hooked.Hunt().SetStatus(Predation);
    }
}
