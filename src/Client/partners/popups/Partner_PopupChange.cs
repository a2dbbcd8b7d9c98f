using System.Collections;
using Brinecast.Contract;
using Brinecast.Engine;

namespace Brinecast.Client;

// A page for each partner, the one who comes along first, to get to know them and to choose another.
public sealed class Partner_PopupChange : PartnerRoomPopup
{
    enum PartnerInfoType { NicnameChange = 1, Age, Jop, BodySize }

    readonly Picture _infoImg;
    readonly Label _infoNameText, _infoLevelText, _selectText;
    readonly List<Label> _infoTexts = [];                // by PartnerInfoType, from the first on
    readonly List<Widget> _infoLocks = [];
    readonly PartnerSkillSummary _active, _auto;
    readonly ScrollList _passive;
    readonly Widget _skills;
    readonly Button _nextBtn, _previousBtn, _selectBtn;
    readonly Widget _newMark;

    PartnerProfileDesc[] _partnerProfiles = [];
    int _profileIndex;

    bool IsAlone => _partnerProfiles.Length == 1;        // Pim knows how to meet others
    PartnerProfileDesc Shown => _partnerProfiles[_profileIndex];

    public override void Show(Parameters parameters)
    {
        base.Show(parameters);
        Open(0);
    }

    void Open(int page)
    {
        (_partnerProfiles, _profileIndex) = (Partners.GetPartnerProfile(), page);
        _infoImg.Source = ResourceHelper.GetPartnerTexture(CV_Enum.ePartnerTexture.PartnerSmall, Shown.PartnerIndex);
        _infoNameText.Text = PartnerViewModel.GetPartnerName(Shown.PartnerIndex);
        _infoLevelText.Text = $"{Shown.PartnerLevel}";
        foreach (var type in Enum.GetValues<PartnerInfoType>()) SetLine(type);

        bool hasNext = page + 1 < _partnerProfiles.Length;
        (_nextBtn.Interactable, _previousBtn.Interactable) = (hasNext, page > 0);
        ShowSelectButton();
        _newMark.Active = hasNext && Partners.CheckNextNewPartner(_partnerProfiles[page + 1].PartnerIndex);

        // Only who comes along can learn, and so has marks and answers to a tap.
        var skill = Shown.Skill;
        _skills.Touchable = Shown.Selected;
        _active.SetInfo(CV_Enum.ePartnerSkillType.ActiveSkill, skill.Active, Shown.Selected);
        _auto.SetInfo(CV_Enum.ePartnerSkillType.AutoSkill, skill.Auto, Shown.Selected);
        var passive = PartnerLessons.Passive(skill, Shown.PartnerLevel);
        foreach (var lesson in passive) lesson.IsNew &= Shown.Selected;
        _passive.Show(passive);
    }

    void OnPassive(object lesson) => PartnerSkillViewController.OpenPassive(lesson, _passive);

    // Something may have been learned.
    public override void OnForeground(string closedName) => Open(_profileIndex);

    // Who fishes alone can't be asked along, but may come home meanwhile.
    void ShowSelectButton()
    {
        var away = GameIoc.PartnerFishingViewModel.GetTimeAway(Shown.PartnerIndex);
        _selectBtn.Interactable = IsAlone || !Shown.Selected && away <= TimeSpan.Zero;
        _selectText.Text = away > TimeSpan.Zero ? CV_Localization.Format("Partner_BackIn", eTextCategory.Partner, CV_Util.GetCountdownText(away))
            : CV_Localization.GetText(IsAlone ? "Partner_NewFriends" : "Partner_ComeAlong", eTextCategory.Partner);
    }

    protected override void OnUpdate()
    {
        if (_partnerProfiles.Length > 0) ShowSelectButton();
    }

    // They tell more about themselves when they know the player better.
    void SetLine(PartnerInfoType type)
    {
        var row = tb_PartnerInfo.Manager.GetPartnerInfoTypeData(Shown.PartnerIndex, (int)type);
        bool isKnown = Shown.PartnerLevel >= (row?.PartnerLvCond ?? 0);
        _infoTexts[(int)type - 1].Text = !isKnown ? CV_Localization.GetLevel(row!.PartnerLvCond)
            : type == PartnerInfoType.NicnameChange ? Shown.PartnerNickName : CV_Localization.GetText($"Partner_Info_Contents_{row?.Index}", eTextCategory.Partner);
        _infoLocks[(int)type - 1].Active = !isKnown;
    }

    void ButtonNext()
    {
        CV_Sound.Instance.PlayUiButtonSound();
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
        if (IsAlone)
        {
            ButtonClose();
            CV_App.Instance.StartRoutine(GoToShop());
            return;
        }
        int chosen = Shown.PartnerIndex;
        Partners.RequestPartnerChange(chosen).OnSuccessContinueWith(() =>
        {
            if (!IsVisible) return;
            ShowSelectedPartner();
            Open(0);
        });
    }

    // The room gets its buttons back first, or they would lie over the shop.
    IEnumerator GoToShop()
    {
        while (Object.IsActive) yield return null;
        ShopViewController.GoTo(ShopType.PartnerItem);
    }

    public override void ShowSample()
    {
        PartnerSample.Fill();
        Open(1);
    }
}

// The skill that a partner uses on the player's word, or by themselves, in short.
public sealed class PartnerSkillSummary : View
{
    readonly Picture _icon;
    readonly Label _name, _level, _text;
    readonly Widget _lock;
    readonly ScrollList _extras;

    CV_Enum.ePartnerSkillType _type;

    public void SetInfo(CV_Enum.ePartnerSkillType type, PartnerCommonSkillDesc skill, bool canLearn)
    {
        _type = type;
        _icon.Source = type == CV_Enum.ePartnerSkillType.ActiveSkill ? ResourceHelper.GetPartnerActiveSkillName(skill.SkillId) : ResourceHelper.GetPartnerAutoSkillName(skill.SkillId);
        _name.Text = CV_Localization.GetText($"PartnerSkillName_{skill.SkillId}", eTextCategory.Partner);
        _text.Text = CV_Localization.GetText($"PartnerSkilldesc_{skill.SkillId}", eTextCategory.Partner);
        // One that is still to come tells from which level of the partner on.
        _level.Text = CV_Localization.GetLevel(skill.Level > 0 ? skill.Level : skill.NextItem?.Step?.PartnerLevel ?? 0);
        _lock.Active = !skill.Unlocked;
        var extras = PartnerLessons.Extras(type, skill);
        foreach (var extra in extras) extra.IsNew &= canLearn;
        _extras.Show(extras);
    }

    // At the extra that can be learned, if there is one.
    void OnTap() => PartnerSkillViewController.OpenDetail(_type, 1 + Array.FindIndex([.. _extras.Items.Cast<PartnerLesson>()], extra => extra.IsNew));

    public override void ShowSample()
    {
        PartnerSample.Fill();
        SetInfo(CV_Enum.ePartnerSkillType.ActiveSkill, GameIoc.PartnerViewModel.GetPartnerSkill().Active, canLearn: true);
    }
}
