/*
 * Fills the fish list, the caught count and the chart in SetInfo, which also returns to the fish
 * tab; OnTab then changes tabs through SetMode.
 */
using Brinecast.Contract;
using Brinecast.Engine;

namespace Brinecast.Client;

/// <summary>Tells about a water: its fishes, and on the second tab its place on the chart.</summary>
public sealed class SelectMapFishInfo : View
{
    public enum eMode { chart, fishList }

    readonly Toggle _fishTab;
    readonly Label _caught;
    readonly ScrollList scrollRect;
    readonly List<Widget> dataObj = [];
    readonly StageChart _chart;

    public int fishCatchCount { get; private set; }

    public void SetInfo(tb_Stage _tbStage)
    {
        var fishes = CV_DataManager.Instance.playerData.GetStageFishRecord(_tbStage.Index) ?? [];
        // A longest catch of 0 means never caught: two fishes above 0 out of five give "2/5", and
        // a missing record gives "0/0".
        fishCatchCount = fishes.Count(fish => fish.player_max_length > 0);
        _caught.Text = $"{fishCatchCount}/{fishes.Count}";
        scrollRect.Show(fishes);
        _chart.Show(_tbStage);
        _fishTab.On = true;
        SetMode(eMode.fishList);
    }

    void OnTab(eMode mode)
    {
        CV_Sound.Instance.PlayUiButtonSound();
        SetMode(mode);
    }

    void SetMode(eMode mode)
    {
        // The enum value is the index into dataObj, so widget 0 must be the chart and widget 1 the
        // fish list.
        for (int i = 0; i < dataObj.Count; i++) dataObj[i].Active = i == (int)mode;
    }
}
