/*
 * Leafs through the partners' profiles, one page for each. Open(page) fetches the profiles afresh
 * and fills every field from Shown, so all buttons end by calling it with another page. Choosing a
 * partner goes to the server first, and then page 0 is opened, because the profiles put the
 * selected partner first.
 */
using Brinecast.Contract;
using Brinecast.Engine;

namespace Brinecast.Client;

/// <summary>Shows a page about each partner, the selected one first. The player can choose another partner here.</summary>
public sealed class Partner_PopupChange : PartnerRoomPopup
{
    /// <summary>
    /// The numbers are keys into tb_PartnerInfo and, less 1, positions in _infoTexts and
    /// _infoLocks, so they must start at 1 and have no gaps.
    /// </summary>
    enum PartnerInfoType { NicnameChange = 1, Age, Jop, BodySize }

    readonly Picture _infoImg;
    readonly Label _infoNameText, _infoLevelText;
    readonly List<Label> _infoTexts = [];                // one for each PartnerInfoType, in that order
    readonly List<Widget> _infoLocks = [];
    readonly PartnerSkillSummary _active, _auto;
    readonly ScrollList _passive;
    readonly Button _nextBtn, _previousBtn, _selectBtn;
    readonly Widget _newMark;

    PartnerProfileDesc[] _partnerProfiles = [];
    int _profileIndex;

    /// <summary>
    /// Valid only once Open has loaded at least one profile.
    /// </summary>
    PartnerProfileDesc Shown => _partnerProfiles[_profileIndex];

    public override void Show(Parameters parameters)
    {
        base.Show(parameters);
        Open(0);
    }

    /// <summary>
    /// The page must lie within the profiles. The next and previous buttons keep to that by being
    /// disabled at the ends: with 3 partners, page 2 has no next because 3 &lt; 3 is false.
    /// </summary>
    void Open(int page)
    {
        _partnerProfiles = Partners.GetPartnerProfile();
        _profileIndex = page;
        _infoImg.Source = ResourceHelper.GetPartnerTexture(CV_Enum.ePartnerTexture.PartnerSmall, Shown.PartnerIndex);
        _infoNameText.Text = PartnerViewModel.GetPartnerName(Shown.PartnerIndex);
        _infoLevelText.Text = CV_Localization.GetLevel(Shown.PartnerLevel);
        foreach (var type in Enum.GetValues<PartnerInfoType>()) SetLine(type);

        bool hasNext = page + 1 < _partnerProfiles.Length;
        _nextBtn.Interactable = hasNext;
        _previousBtn.Interactable = page > 0;
        _selectBtn.Interactable = !Shown.Selected;
        // Tells that the partner on the following page is new. hasNext is tested first, or the
        // index would run past the end on the last page.
        _newMark.Active = hasNext && Partners.CheckNextNewPartner(_partnerProfiles[page + 1].PartnerIndex);

        var skill = Shown.Skill;
        _active.SetInfo(CV_Enum.ePartnerSkillType.ActiveSkill, skill.Active);
        _auto.SetInfo(CV_Enum.ePartnerSkillType.AutoSkill, skill.Auto);
        _passive.Show(PartnerLessons.Passive(skill, Shown.PartnerLevel));
    }

    // Fills one line about the partner, such as the age. It is hidden until the partner has reached a certain level.
    void SetLine(PartnerInfoType type)
    {
        var row = tb_PartnerInfo.Manager.GetPartnerInfoTypeData(Shown.PartnerIndex, (int)type);
        // Without a row the needed level counts as 0 and the line is open. With PartnerLvCond 5, a
        // partner of level 4 shows the lock and one of level 5 the text.
        bool isKnown = Shown.PartnerLevel >= (row?.PartnerLvCond ?? 0);
        // The name given by the player comes from the profile; the other lines are texts found by
        // the row's index.
        _infoTexts[(int)type - 1].Text = !isKnown ? ""
            : type == PartnerInfoType.NicnameChange ? Shown.PartnerNickName
            : CV_Localization.GetText($"Partner_Info_Contents_{row?.Index}", eTextCategory.Partner);
        _infoLocks[(int)type - 1].Active = !isKnown;
    }

    void ButtonNext()
    {
        CV_Sound.Instance.PlayUiButtonSound();
        // Must come before Open, since Shown is still the page being left.
        Partners.SetPartnerDisableNewIcon(Shown.PartnerIndex);
        Open(_profileIndex + 1);
    }

    void ButtonPrevious()
    {
        CV_Sound.Instance.PlayUiButtonSound();
        Open(_profileIndex - 1);
    }

    void ButtonSelectPartner()
    {
        CV_Sound.Instance.PlayUiButtonSound();
        Partners.RequestPartnerChange(Shown.PartnerIndex).OnSuccessContinueWith(() =>
        {
            // The reply may come after the popup was closed, and then neither the music nor the
            // page is touched.
            if (!IsVisible) return;
            GameMessenger.Instance.Send(new Partner3DObjectViewController.ChangePartnerMessage());
            CV_Sound.Instance.JustStopNowBgm();
            PartnerTheme.Play();
            // By now the reply has updated the list, so the partner just chosen is on page 0.
            Open(0);
        });
    }

    public override void ShowSample()
    {
        PartnerSample.Fill();
        Open(1);
    }
}

/// <summary>A partner's active or auto skill in short.</summary>
public sealed class PartnerSkillSummary : View
{
    readonly Picture _icon;
    readonly Label _name, _level, _text;
    readonly Widget _lock;
    readonly ScrollList _extras;

    public void SetInfo(CV_Enum.ePartnerSkillType type, PartnerCommonSkillDesc skill)
    {
        // The two types keep their pictures under different names, while the name and description
        // need only the skill's id.
        _icon.Source = type == CV_Enum.ePartnerSkillType.ActiveSkill
            ? ResourceHelper.GetPartnerActiveSkillName(skill.SkillId)
            : ResourceHelper.GetPartnerAutoSkillName(skill.SkillId);
        _name.Text = CV_Localization.GetText($"PartnerSkillName_{skill.SkillId}", eTextCategory.Partner);
        _text.Text = CV_Localization.GetText($"PartnerSkilldesc_{skill.SkillId}", eTextCategory.Partner);
        // For a locked skill this is the partner's level that unlocks it.
        _level.Text = CV_Localization.GetLevel(skill.Unlocked ? skill.Level : skill.Item.Step?.PartnerLevel ?? 0);
        _lock.Active = !skill.Unlocked;
        _extras.Show(PartnerLessons.Extras(type, skill));
    }

    public override void ShowSample()
    {
        PartnerSample.Fill();
        SetInfo(CV_Enum.ePartnerSkillType.ActiveSkill, GameIoc.PartnerViewModel.GetPartnerSkill().Active);
    }
}
