using Brinecast.Contract;
using Brinecast.Engine;

namespace Brinecast.Client;

// Somebody has come aboard: she stands there in person, waves, and says her first words.
public sealed class Popup_NewFriend : PopupViewController
{
    const float Altitude = 600, FieldOfView = 24;        // far above all other places; degrees

    readonly Widget _rays;
    readonly Viewport _view;
    readonly Label _text;
    readonly StoryDialogue _dialogue;

    SceneObject? _place;
    CharacterSystem? _friend;

    public void Open(int partner)
    {
        _text.Text = CV_Localization.Format("Partner_Join", eTextCategory.Partner, PartnerViewModel.GetPartnerName(partner));
        _dialogue.Begin();
        _dialogue.Say(new(CV_Localization.GetText($"Partner_Join_Dialogue_{partner}", eTextCategory.Partner), default));
        Tween.Spin(_rays.Object, new(0, 0, -360), 24).Loop();
        ShowFriend(partner);
        CV_Sound.Instance.PlayEffect(CV_Enum.eSound.Jingle_Levelup_Player);
        CV_Sound.Instance.PlayEffect($"VC_Touch_{partner}");
    }

    // From the knees up, with her hat.
    void ShowFriend(int partner)
    {
        SendHome();
        _place = new("NewFriend") { LocalPosition = new(0, Altitude, 0), LocalAngles = new(0, 180, 0) };
        _friend = CharacterManager.Instance.GetCharacter(partner);
        _friend.Object.SetParentLocalReset(_place);
        float tall = _friend.MeasureHeight();
        _friend.Animator.Play(nameof(CV_Enum.eNpcAniValue.look_start));
        var eye = new SceneObject("Eye", _place) { LocalPosition = new(0, 0.6f * tall, 2.2f * tall), LocalAngles = new(0, 180, 0) };
        _view.Camera = eye.AddComponent<Camera>();
        (_view.Camera.Enabled, _view.Camera.FieldOfView, _view.Camera.Far) = (false, FieldOfView, 20);
    }

    // The model is lent.
    void SendHome()
    {
        if (_place.IsAlive())
        {
            CharacterManager.Instance.ReleaseCharacter(_friend, _place);
            _place.Destroy();
        }
        (_place, _friend, _view.Camera) = (null, null, null);
    }

    void OnTap()
    {
        if (_dialogue.Advance()) GoOn();
    }

    public override void OnBackKey() => OnTap();

    // She fades with the rest.
    protected override void OnHideComplete()
    {
        base.OnHideComplete();
        Tween.Kill(_rays.Object);
        SendHome();
    }

    public override void ShowSample() => Open(70002);
}
