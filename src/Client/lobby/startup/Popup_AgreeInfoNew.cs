using Brinecast.Engine;

namespace Brinecast.Client;

// One of the documents. The player can take the agreement back for a moment.
public sealed class Popup_AgreeInfoNew : View
{
    const float TimeToThink = 0.2f;

    readonly Label _explainLabel;
    readonly Widget _checkMark;
    Action _changed = null!;

    public bool IsAgreed => _checkMark.Active;

    public void Open(string explain, Action changed) => (_explainLabel.Text, _changed, _checkMark.Active) = (explain, changed, false);

    void OnClickConfirm()
    {
        _checkMark.Active = !_checkMark.Active;
        Invoke(_changed, TimeToThink);
    }
}
