using static Brinecast.Contract.CV_Enum;

namespace Brinecast.Client;

/// <summary>Distances of a play: metres, or whole yards for players who measure in feet.</summary>
static class DistanceText
{
    public static (string Number, string Unit) Of(float metres) => CV_DataManager.Instance.distanceUnitType == eUnitType.ft
        ? (Write((int)CV_Util.ConvertUnit(metres * 100, eUnitType.yd)), nameof(eUnitType.yd))
        : (Write(metres), nameof(eUnitType.m));

    static string Write(float number) => Numbers.Write($"{number:F1}");
}
