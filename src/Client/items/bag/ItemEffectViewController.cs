using System.Collections;
using Brinecast.Engine;

namespace Brinecast.Client;

/// <summary>
/// Plays the effects of its child objects again and again, with pauses of 5 to 14 seconds. They play by themselves when they appear.
/// </summary>
public sealed class ItemEffectViewController : Component
{
    const float StartSize = 0.35f;

    ParticleEffect[] _particleSys = [];

    protected override void OnEnable()
    {
        _particleSys = [.. Object.GetComponentsInChildren<ParticleEffect>()];
        foreach (var effect in _particleSys) effect.Kinds = [.. effect.Kinds.Select(kind => kind with { Size = (StartSize, StartSize) })];
        StartRoutine(RandomEffectDelay());
    }

    protected override void OnDisable() => StopRoutines();

    IEnumerator RandomEffectDelay()
    {
        while (true)
        {
            yield return Wait.Seconds(CV_Util.RandomRange(5, 15));
            foreach (var effect in _particleSys) effect.Play();
        }
    }
}
