namespace Brinecast.Engine;

/// <summary>One playing of a sound. The game's thread tells it what to do, the loudspeaker's thread follows softly, so that nothing clicks.</summary>
sealed class Voice(SoundGroup group, Sound sound)
{
    // The part of a change in loudness that each sample makes. After 20 ms the change is nearly complete.
    const float Softness = 0.004f;
    const float Silence = 0.0005f;                                   // what is softer can't be heard

    readonly float _pace = 1 + sound.Variety * (2 * Random.Shared.NextSingle() - 1);         // above 1 it is higher and shorter

    double _since = Time.RealNow, _played;                           // when it began or was resumed, and the seconds played before
    volatile bool _isPaused, _isStopped;
    volatile SoundClip? _clip = sound.MadeClip;
    double _position;                                                // in the clip, counted in samples of one channel
    float _gain = -1;                                                // below 0 until the first part is played

    public float Level { get; set; } = 1;

    public bool BeginsNow => !_isPaused && _since == Time.RealNow;

    public bool IsPlaying => !_isPaused && !_isStopped && (sound.Loop || _played + Time.RealNow - _since < sound.Clip.Seconds);

    public bool IsLoop => sound.Loop;

    public bool IsPrepared => _clip != null;
    /// <summary>Making a clip can take a while, for music up to half a second.</summary>
    public void Prepare() => _clip = sound.Clip;

    public void Stop() => _isStopped = true;

    public void Pause()
    {
        if (_isPaused) return;
        _played += Time.RealNow - _since;
        _isPaused = true;
    }

    public void Resume()
    {
        if (!_isPaused) return;
        _since = Time.RealNow;
        _isPaused = false;
    }

    /// <summary>
    /// Adds the voice's next part to the interleaved output. While the voice or the game is paused it fades out, and then adds nothing. False
    /// when nothing more will come.
    /// </summary>
    public bool AddTo(Span<float> output, bool isGamePaused)
    {
        if (_clip is not var (samples, channels)) return !_isStopped;
        bool isPaused = _isPaused || isGamePaused;
        float target = isPaused || _isStopped ? 0 : Level * group.Gain / short.MaxValue;
        if (_gain < 0) _gain = target;
        for (int i = 0; i < output.Length; i += 2)
        {
            _gain += (target - _gain) * Softness;
            if (target == 0 && _gain < Silence / short.MaxValue)
            {
                if (_isStopped) return false;
                if (isPaused) return true;
            }
            int at = (int)_position * channels, next = Math.Min(at + channels, samples.Length - channels);
            float share = (float)(_position - (int)_position);       // how much of the next sample is heard already
            output[i] += float.Lerp(samples[at], samples[next], share) * _gain;
            output[i + 1] += float.Lerp(samples[at + channels - 1], samples[next + channels - 1], share) * _gain;
            _position += _pace;
            if ((int)_position * channels < samples.Length) continue;
            if (!sound.Loop) return false;
            _position = 0;
        }
        return true;
    }
}
