/*
 * Runs the partner's room: it borrows the character, weapon and bowl models, places touch widgets
 * over them and plays the partner's motions and voice. Show builds the room, fills it through
 * ChangePartner and then listens for messages about partner, bowl, costume and motion, while a
 * subscription drives the bowl's gauge. Hide undoes this and gives the models back. Buttons send
 * an ActivePartnerMainInteraction, which says what parts of the room to show, before a popup
 * opens. While the partner can be touched, a routine makes it move at random; SetNpcAniValue is
 * the common way to start a motion.
 */
using System.Numerics;
using Brinecast.Contract;
using Brinecast.Engine;
using R3;
using static Brinecast.Contract.CV_Enum;
using static Brinecast.Client.CV_PoolManager;

namespace Brinecast.Client;

/// <summary>
/// Shows the selected partner in their room, as a 3D model with a fish bowl. A touch opens a ring of buttons for things to do together.
/// </summary>
public sealed class Partner3DObjectViewController : View
{
    public readonly record struct ChangePartnerMessage;
    public readonly record struct ChangeCostumeMessage(PartnerItemType ItemType, int ItemIndex);
    /// <summary>Asks the partner on the screen to make a motion.</summary>
    public readonly record struct ChangeAnimationMessage(eNpcAniValue AniValue);

    /// <summary>
    /// The names must also exist in eNpcAniValue, because RandomAniPlay converts by name. The
    /// numbers must run from 0 without a gap, as they are drawn at random.
    /// </summary>
    enum RandomAny { stand_idle01, stand_idle02, fishbowl_look_loop }

    /// <summary>
    /// Points in the room, not on the screen; Arrange projects them to place the touch widgets.
    /// </summary>
    static readonly Vector3 PartnerMiddle = new(0, 0.92f, 0), BelowBowl = new(0.72f, 0.72f, -0.1f);

    readonly Widget _partnerClickBtn, _partnerOptionObj, _partnerBowlObj, _partnerNewMark, _cheerNewMark, _skillNewMark;
    readonly List<Button> _ring = [];
    readonly Picture _partnerBowlGiftIcon;
    readonly Bar _partnerBowlGauge;
    readonly Label _partnerBowlGaugeText, _partnerBowlNameText;

    /// <summary>
    /// Also tells whether the view is open: Hide does nothing while it is null.
    /// </summary>
    PartnerRoom? _room;
    CharacterSystem? _characterSystem;
    SceneObject? _fishBowlInst, _weaponInst;
    Partner_FishBowl? _fishes;

    static PartnerViewModel Partners => GameIoc.PartnerViewModel;
    static int PartnerIndex => Partners.GetSelectedPartner().PartnerIndex;

    public void Show()
    {
        // Makes a second Show harmless: the former room, its models and its registrations go
        // before new ones are made.
        Hide();
        _room = PartnerRoom.Build();
        _fishes = _room.Bowl.AddComponent<Partner_FishBowl>();
        // Comes before the registrations, so the room has its partner and bowl when the first
        // message arrives.
        ChangePartner();
        ActivePartnerMainInteraction.Room.Send();
        var messenger = GameMessenger.Instance;
        messenger.Register<ChangePartnerMessage>(this, _ => ChangePartner());
        messenger.Register<Partner_PopupFishBowl.ChangeMessage>(this, _ => SetFishBowlInfo());
        messenger.Register<ChangeCostumeMessage>(this, message => ChangePartnerParts(message.ItemType, message.ItemIndex));
        messenger.Register<ChangeAnimationMessage>(this, message => SetNpcAniValue(message.AniValue));
        // Needs _fishes, which SetGauge fills, so it must stay below the line that creates it.
        DisposableManager.Add(this, Partners.SelectedFishbowlPointNormalize.Subscribe(SetGauge));
    }

    /// <summary>Gives back all that was borrowed. OnDestroy calls this too, for when the scene ends while the room is open.</summary>
    public void Hide()
    {
        if (_room == null) return;
        // The routine stops first, so it can't start a motion on a model that is about to be given
        // back.
        SetWhethertoAniPlay(false);
        GameMessenger.Instance.Unregister(this);
        DisposableManager.Dispose(this);
        ReturnThings();
        // When the scene ends, the room object may be gone before this view. Then there is nothing
        // left to empty or leave.
        if (_room.IsAlive())
        {
            _fishes!.Init(0);
            _room.Leave();
        }
        _room = null;
    }

    protected override void OnDestroy() => Hide();

    // The partner's motions end when another page covers the room. They go on when it is in view again.
    protected override void OnEnable()
    {
        base.OnEnable();
        if (_room != null) SetWhethertoAniPlay(_partnerClickBtn.Active);
    }

    /// <summary>
    /// Gives back the three borrowed models and clears the fields, so that a second call can't
    /// return the same model twice. The character needs a living room, since it is released from
    /// the room's partner object.
    /// </summary>
    void ReturnThings()
    {
        if (_room.IsAlive()) CharacterManager.Instance.ReleaseCharacter(_characterSystem, _room.Partner);
        CV_PoolManager.Instance.DeSpawn(ePoolMgrCategory.Weapon, _weaponInst);
        CV_PoolManager.Instance.DeSpawn(ePoolMgrCategory.Object, _fishBowlInst);
        _characterSystem = null;
        _weaponInst = null;
        _fishBowlInst = null;
    }

    void ChangePartner()
    {
        // The former partner's models go back first; the fields are overwritten below and would
        // lose them.
        ReturnThings();
        _room!.SetOwner(PartnerIndex);
        _characterSystem = CharacterManager.Instance.GetCharacter(PartnerIndex);
        _characterSystem.Object.SetParentLocalReset(_room.Partner);
        // Measured only once the model hangs in the room with its local placement reset.
        _room.Tall = _characterSystem.MeasureHeight();
        _characterSystem.Animator.Play(nameof(eNpcAniValue.stand_basic_loop));
        // The weapon follows the partner's active skill, as it is at this moment.
        _weaponInst = CV_PoolManager.Instance
            .Spawn(ePoolMgrCategory.Weapon, $"Show_Weapon_{Partners.GetPartnerSkill().Active.SkillId}")
            .SetParentLocalReset(_room.Weapon);
        SetFishBowlInfo();
    }

    public void MakeRoomForSheet(bool isOpen) => _room?.MakeRoomForSheet(isOpen);

    // ---- the bowl ----

    void SetFishBowlInfo()
    {
        _partnerBowlNameText.Text = Partners.GetFishBowlName();
        // Runs alone when just the bowl changes, so it returns the old bowl itself. With no bowl
        // for this partner, the field ends up null.
        CV_PoolManager.Instance.DeSpawn(ePoolMgrCategory.Object, _fishBowlInst);
        _fishBowlInst = Partners.GetFishBowlByPartnerIndex() is { } bowl
            ? CV_PoolManager.Instance.Spawn(ePoolMgrCategory.Object, $"FishBowl_{bowl.Item.ResourceId}").SetParentLocalReset(_room!.Bowl)
            : null;
    }

    void SetGauge(float points)
    {
        var (fill, full) = PartnerFishBowlDesc.Gauge(points);
        _partnerBowlGauge.Value = fill;
        _partnerBowlGaugeText.Text = Numbers.Percent(fill * 100, "F1");
        _partnerBowlGiftIcon.Alpha = full > 0 ? 1 : 0.4f;
        // The fishes get the raw points, while the gauge and its text get the fill worked out from
        // them.
        _fishes!.Init(points);
    }

    // ---- what the player may touch ----

    public bool PartnerClickBtn
    {
        // Touch and idle motions go together: when the partner can't be touched, the random
        // routine stops too. The mark is read again on each call.
        set
        {
            _partnerClickBtn.Active = value;
            _partnerNewMark.Active = Partners.HasSomethingToLearn;
            SetWhethertoAniPlay(value);
        }
    }
    public bool PartnerBowlObj { set => _partnerBowlObj.Active = value; }

    public bool PartnerOptionObj
    {
        get => _partnerOptionObj.Active;
        set
        {
            // Both marks are worked out again each time the ring opens or closes, so upgrades made
            // in between show up.
            _partnerOptionObj.Active = value;
            _cheerNewMark.Active = Partners.IsItCheerUpgradeable();
            _skillNewMark.Active = Partners.IsItAllSkillUpUpgradeable();
        }
    }

    void PartnerOnClick()
    {
        ActivePartnerMainInteraction.Ring.Send();
        foreach (var (i, button) in _ring.Index())
        {
            // All buttons shrink to nothing at once and then grow one after the other, 0.04
            // seconds apart: the third starts after 0.08.
            button.Scale = Vector2.Zero;
            Tween.Scale(button.Object, 1, 0.28f, Ease.OutBack).After(i * 0.04f);
        }
        SetNpcAniValue(eNpcAniValue.look_start);
        PlayVoice("VC_Touch");
        CV_Sound.Instance.PlayUiButtonSound();
    }

    void OnClickFishBowl() => Open(ePopupUi.Popup_PartnerFishBowl, ActivePartnerMainInteraction.Nothing);
    void ButtonPartnerCheer() => Open(ePopupUi.Popup_PartnerCheer, ActivePartnerMainInteraction.Nothing);
    void ButtonPartnerGift() => Open(ePopupUi.Popup_PartnerGift, ActivePartnerMainInteraction.Info);
    void ButtonPartnerSkill() => Open(ePopupUi.Popup_PartnerSkill, ActivePartnerMainInteraction.Nothing);

    void ButtonPartnerCloth()
    {
        Open(ePopupUi.Popup_PartnerCloth, ActivePartnerMainInteraction.Nothing);
        SetNpcAniValue(eNpcAniValue.style_loop);
    }

    /// <summary>
    /// Static so that popups can use it as well; the bag opens the gift popup through it.
    /// </summary>
    public static void Open(ePopupUi popup, ActivePartnerMainInteraction seen)
    {
        CV_Sound.Instance.PlayUiButtonSound();
        seen.Send();
        FlowNavigationHelper.PushPopup(popup);
    }

    public void ButtonPartnerOptionClose()
    {
        ActivePartnerMainInteraction.Room.Send();
        SetNpcAniValue(eNpcAniValue.stand_basic_loop);
    }

    protected override void Arrange()
    {
        // The layout can run while no room is open, and then there is nothing to project.
        if (_room.IsAlive())
        {
            Put(_partnerClickBtn, PartnerMiddle);
            Put(_partnerOptionObj, PartnerMiddle);
            Put(_partnerBowlObj, BelowBowl);
        }
        base.Arrange();
    }

    void Put(Widget widget, Vector3 place)
    {
        var at = FromScreen(_room!.ToScreen(place));
        float margin = widget.Size.X / 2 + 8;
        // Keeps the widget 8 units inside the left and right edges. A width of 100 gives a margin
        // of 58, so in an extent of 400 the middle stays between 58 and 342. The inner Max is for
        // narrow extents: at 100 the upper limit would be 42, and Clamp throws if it lies below
        // the lower one.
        widget.At = new(Math.Clamp(at.X, margin, MathF.Max(margin, Extent.X - margin)), -at.Y);
    }

    // ---- what the partner does ----

    // Starts a motion. The animator reads the value once in each step, so of several calls in one step the last one counts.
    void SetNpcAniValue(eNpcAniValue value)
    {
        _characterSystem?.Animator.SetInteger(CV_Define.NPC_ACTION, (int)value);
        // Only the motion of looking at the bowl turns the partner to it; any other passes false.
        _room?.TurnPartner(toBowl: value == eNpcAniValue.fishbowl_look_loop);
    }

    /// <summary>
    /// Voices are named by partner: "VC_Touch" for partner 70002 plays "VC_Touch_70002".
    /// </summary>
    public static void PlayVoice(string voice) => CV_Sound.Instance.PlayEffect($"{voice}_{PartnerIndex}");

    void SetWhethertoAniPlay(bool active)
    {
        // Stopping first keeps a single routine running, even if this is called with true several
        // times in a row.
        StopRoutines();
        if (active) StartRoutine(RandomAniPlay());
    }

    System.Collections.IEnumerator RandomAniPlay()
    {
        // Has no end of its own; StopRoutines ends it.
        while (true)
        {
            yield return Wait.Seconds(CV_Util.RandomRange(5, 10));
            var idea = (RandomAny)CV_Util.RandomRange(0, 3);
            // Goes by name because the two enums needn't give the same motion the same number.
            SetNpcAniValue(Enum.Parse<eNpcAniValue>(idea.ToString()));
            PlayVoice(idea switch
            {
                RandomAny.stand_idle01 => "VC_Stand_Idle_1",
                RandomAny.stand_idle02 => "VC_Stand_Idle_2",
                _ => "VC_Fishbowl",
            });
        }
    }

    // Dresses the model. An index of 0 takes off what is worn of this type, but hair turns into the partner's own and clothes stay on.
    void ChangePartnerParts(PartnerItemType type, int index)
    {
        if (_characterSystem == null || !PartnerRules.IsCostume(type)) return;
        // Must come before the tests for 0 below: hair with index 0 gets the basic hair's index
        // here and is then put on as an accessory instead of being deleted.
        if (type == PartnerItemType.Hair && index == 0) index = Partners.GetSelectedPartner().Item.BasicHairId;
        if (type != PartnerItemType.Clothes && index == 0) _characterSystem.DeleteAccessories((int)type);
        else if (type != PartnerItemType.Clothes) _characterSystem.ExchangeAccessories(index);
        else if (index > 0) _characterSystem.ExchangeBody(index);
    }
}
