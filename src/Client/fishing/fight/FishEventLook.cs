using System.Numerics;
using Brinecast.Contract;

namespace Brinecast.Client;

/// <summary>
/// How the fish and what is around it look during a fish event. The event's sign beside the fish is the picture "fishEvent_" with its number.
/// </summary>
public sealed record FishEventLook
{
    static readonly FishEventLook None = new();
    static readonly Dictionary<eFishEventType, FishEventLook> Looks = new()
    {
        [eFishEventType.Angry] = new() { Tint = new(1, 0.45f, 0.4f) },
        [eFishEventType.HpRecovery] = new() { Tint = new(0.55f, 1, 0.5f) },
        [eFishEventType.Resurrection] = new() { Tint = new(0.55f, 1, 0.5f) },
        [eFishEventType.DecreaseDamage] = new() { Tint = new(0.55f, 0.7f, 0.95f) },
        [eFishEventType.DecreaseDamage_FinalPin] = new() { Tint = new(0.8f, 0.6f, 1) },
        [eFishEventType.LimitTension] = new() { Tint = new(1, 0.7f, 0.35f) },
        [eFishEventType.Reverse] = new() { IsBellyUp = true },
        [eFishEventType.Excitement] = new() { RollsOver = true, Wake = 1.7f },
        [eFishEventType.Runaway] = new() { Wake = 1.7f },
        [eFishEventType.Hold] = new() { ShakesRod = true },
    };

    public Vector3 Tint { get; init; } = Vector3.One;
    public bool IsBellyUp { get; init; }
    public bool RollsOver { get; init; }                 // again and again
    public float Wake { get; init; } = 1;                // how much larger the wake is
    public bool ShakesRod { get; init; }                 // while the reel is held

    public static FishEventLook Of(eFishEventType type) => Looks.GetValueOrDefault(type, None);
}
