using Brinecast.Contract;
using Brinecast.Engine;

namespace Brinecast.Client;

/// <summary>Asks for a name, and gives it to the caller only if it keeps the rules. The caller sends the request.</summary>
public abstract class NamePopup : PopupViewController
{
    protected readonly InputField input;
    protected readonly Label guideText;
    readonly Label? textCost;                            // only in popups for names that may cost something
    readonly Picture? iconCost;
    protected Action<string>? didOk;

    protected abstract (int Shortest, int Longest) Limits { get; }

    protected static string Text(string key, params object[] values) => CV_Localization.Format(key, eTextCategory.Popup, values);

    public override void Show(Parameters parameters)
    {
        base.Show(parameters);
        input.Submit = _ => OnBtnOk();
        input.Focus();
    }

    // When the message about a bad name has closed, the player can go on typing at once.
    public override void OnForeground(string closedName) => input.Focus();

    /// <summary>Shows the price of a new name. False when the player can't pay it.</summary>
    protected bool ShowCost((int Index, int Count) price) => textCost!.ShowPrice(iconCost!, price.Index, price.Count);

    bool IsApplyInputNickName()
    {
        string name = input.Text = NameRules.Tidy(input.Text);       // the server counts the letters of the tidied name, too
        var (shortest, longest) = Limits;
        string? refusal = name.Length < shortest ? Text("Popup_InputNickName_ErrorTooShort", shortest)
            : name.Length > longest ? Text("Popup_InputNickName_ErrorTooLong", longest)
            : !NameRules.HasGoodLetters(name) ? Text("Popup_InputNickName_ErrorNotAllowWord")
            : null;
        if (refusal != null) CV_PopupManager.Open(ePopupType.ButtonType1, refusal);
        return refusal == null;
    }

    protected void OnBtnOk()
    {
        CV_Sound.Instance.PlayUiButtonSound();
        if (!IsApplyInputNickName()) return;
        FlowNavigationHelper.Pop(this);
        didOk?.Invoke(input.Text);
    }

    protected void OnBtnClose() => FlowNavigationHelper.Pop(this);
}
