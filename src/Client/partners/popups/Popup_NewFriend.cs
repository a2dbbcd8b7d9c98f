using Brinecast.Contract;
using Brinecast.Engine;

namespace Brinecast.Client;

/// <summary>Welcomes a new partner, who stands there as a 3D model, waves and says a few words.</summary>
public sealed class Popup_NewFriend : PopupViewController
{
    const float Altitude = 600;                          // metres: far from all other places in the scene
    const float FieldOfView = 24;                        // degrees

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

    // Places the model in front of a camera that sees it from the knees up to the tip of the hat.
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
        _view.Camera.Enabled = false;
        _view.Camera.FieldOfView = FieldOfView;
        _view.Camera.Far = 20;
    }

    // Gives the borrowed model back.
    void SendHome()
    {
        if (_place.IsAlive())
        {
            CharacterManager.Instance.ReleaseCharacter(_friend, _place);
            _place.Destroy();
        }
        _place = null;
        _friend = null;
        _view.Camera = null;
    }

    void OnTap()
    {
        if (_dialogue.Advance()) GoOn();
    }

    public override void OnBackKey() => OnTap();

    // The model goes only when the popup has faded out, so that both fade together.
    protected override void OnHideComplete()
    {
        base.OnHideComplete();
        Tween.Kill(_rays.Object);
        SendHome();
    }

    public override void ShowSample() => Open(70002);
}
