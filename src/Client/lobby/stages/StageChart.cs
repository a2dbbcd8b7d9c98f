using System.Numerics;
using Brinecast.Contract;
using Brinecast.Engine;

namespace Brinecast.Client;

/// <summary>The chart of the sea with all waters and the way between them. A pin stands in the chosen one.</summary>
public sealed class StageChart : View
{
    const float MostDots = 100;                          // on the way between two waters

    readonly Widget _sea;
    readonly Widget _pin;

    public void Show(tb_Stage chosen)
    {
        if (_sea.Object.Children.Count == 0) Draw([.. TableData.Instance.Stage.Select(stage => (stage.Index, Place(stage)))]);
        _pin.At = Place(chosen);
    }

    // Where a water lies on the chart. The positions in the table are meant for a narrower and taller chart, and above them the pin needs room.
    static Vector2 Place(tb_Stage stage) => stage.MapPointPosition is [var x, var y, ..] ? new((float)x * 1.05f, (float)y * 0.76f - 8) : default;

    void Draw((int Stage, Vector2 At)[] waters)
    {
        for (int i = 1; i < waters.Length; i++)
        {
            var (from, to) = (waters[i - 1].At, waters[i].At);
            int dots = (int)MathF.Min(Vector2.Distance(from, to) / 15, MostDots);
            for (int k = 1; k < dots; k++) Put(_sea.Add<Picture>(), "glow", Vector2.Lerp(from, to, (float)k / dots), 16);
        }
        foreach (var (stage, at) in waters) Put(_sea.Add<Picture>(), ResourceHelper.GetMapSmallName(stage), at, 54);

        static void Put(Picture mark, string picture, Vector2 at, float size)
        {
            mark.Source = picture;
            mark.At = at;
            mark.Size = new(size);
        }
    }

    public override void ShowSample() => Show(TableData.Instance.GetStage(CV_Define.FIRST_MAP_INDEX)!);
}
