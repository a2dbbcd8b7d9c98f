using Brinecast.Contract;
using R3;

namespace Brinecast.Client;

/// <summary>The player's grade, and the watch that shows it. Higher grades allow more watches.</summary>
public class MyProfileViewModel
{
    readonly ReactiveProperty<int> _level = new(1);
    int _nowExp, _targetExp;                             // the experience within the grade, and what the next grade needs

    public ReadOnlyReactiveProperty<int> Level => _level;
    public int GetGradeLevel() => _level.Value;

    static tb_UserGradeLevel? RowOf(int level) => TableData.Instance.UserGradeLevel.GetItemByGradeLevel(level);

    public void SetGradeLevel(int level)
    {
        _targetExp = TableData.Instance.UserGradeLevel.Objects.Any(next => next.UsergradeLevel > level) ? RowOf(level)?.Exp ?? 0 : 0;
        _level.Value = level;
    }

    /// <summary>Sets the experience of all grades together. The grade has to be set before.</summary>
    public void SetGradeTotalExp(int totalExp) => _nowExp = totalExp - (RowOf(_level.Value)?.TotalExp ?? 0);

    /// <summary>The watch that the player has chosen, or the first one as long as the grade doesn't allow it.</summary>
    public int GetSelectWatchIndex()
    {
        var watches = TableData.Instance.UserGradeModelMatch;
        int first = watches.Objects.FirstOrDefault()?.Index ?? 0;
        int chosen = CV_PlayerPrefs.GetInt(CV_Define.KEY_PLAYER_SELECT_WATCH_INDEX, first);
        return watches.GetItemByIndex(chosen) is { } watch && watch.UsergradeLv <= _level.Value ? chosen : first;
    }

    public void SetSelectWatchIndex(int _watchIndex)
    {
        CV_PlayerPrefs.SetInt(CV_Define.KEY_PLAYER_SELECT_WATCH_INDEX, _watchIndex);
        GameIoc.PlayerViewModel.SetWatchIndex(_watchIndex);
    }

    // ---- in words ----

    bool IsMaxExp => _targetExp == 0;                    // true at the last grade

    public string GetUserGradeName() => RowOf(_level.Value)?.GetUserGradeName() ?? "";
    public string GetUserGradeExp() => IsMaxExp ? CV_Localization.GetText("OnlyEn_MAX", eTextCategory.OnlyEn) : $"{_nowExp}/{_targetExp}";
    public float GetUserGradeExpPercent() => IsMaxExp ? 1 : (float)_nowExp / _targetExp;

    // ---- another name ----

    /// <summary>Asks for a new name, and again as long as the server refuses it.</summary>
    public void PopupEditName(Action changed)
    {
        FlowNavigationHelper.PushPopup<Popup_InputNickName>(ePopupUi.Popup_InputNickName).Open(true, CheckNickName);

        void CheckNickName(string name)
        {
            if (CV_App.Instance.IsConnectServer())
            {
                RequestChangeNickname(name).OnSuccess(reply =>
                {
                    FacebookWrapper.Instance.LogEvent(eFacebookEventType.Player, eFacebookEventParam.Player_NickName_Edit, "Success");
                    GameIoc.PlayerViewModel.UpdatePlayer(reply.player);
                    changed();
                }).OnError(reply => NetworkService.DefaultErrorHandler(reply, () => PopupEditName(changed)));
            }
            else
            {
                CV_DataManager.Instance.playerData.SetUserNickName(name);
                changed();
            }
        }
    }

    static WaitForResponse<NicknameChangeService.ResponseContext> RequestChangeNickname(string nickname)
    {
        var service = NicknameChangeService.Spawn();
        service.Context.nickname = nickname;
        return service.Request();
    }
}
