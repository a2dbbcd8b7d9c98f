using Brinecast.Engine;

namespace Brinecast.Client;

/// <summary>Shows a video for a gift, as the harbour does, and tells what came of it.</summary>
public sealed class CombineAds_Sample : View
{
    readonly Label _result;

    int _gifts;

    void Combine_Video_Show() => TR_AdsManager.Instance.Show(() => _result.Text = Text("Gifts", ++_gifts), () => _result.Text = Text("NoVideo"));

    static string Text(string key, params object[] values) => CV_Localization.Format($"OnlyEn_Dev_{key}", eTextCategory.OnlyEn, values);

    public override void ShowSample() => _result.Text = Text("Gifts", 0);
}
