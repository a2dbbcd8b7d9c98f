using System.Collections.Concurrent;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Raylib_cs;
using static Raylib_cs.Raylib;

namespace Brinecast.Engine;

/// <summary>Makes a world's mixer heard. Does nothing on a machine without a sound card.</summary>
public sealed unsafe partial class Speaker : IDisposable
{
    /// <summary>Samples above the first (-3 dB) are pressed together, so that none exceeds the second (-1.1 dB).</summary>
    const float Loud = 0.7f, Loudest = 0.88f;

    static Speaker? _current;                                        // the callback has no other way to find it

    readonly World _world;
    readonly Mixer _mixer;
    readonly ConcurrentQueue<Voice> _new = [];
    readonly List<Voice> _voices = [];
    readonly SoundServer? _server;                                   // null when the graphics library plays instead
    AudioStream _stream;
    int _preparing;                                                  // sounds that are being made
    volatile bool _isClosing;

    public Speaker(World world)
    {
        _world = world;
        _mixer = world.Get<Mixer>();
        _server = SoundServer.Find(Fill);
        if (_server != null || OpenDevice()) _mixer.Speaker = this;
        else Log.Info("No sound card: the game stays silent");
    }

    bool OpenDevice()
    {
        HushAlsa();
        SetTraceLogLevel(TraceLogLevel.Error);                       // a machine without a sound card is no fault
        InitAudioDevice();
        SetTraceLogLevel(TraceLogLevel.Warning);
        if (!IsAudioDeviceReady()) return false;
        _current = this;
        _stream = LoadAudioStream(SoundClip.Rate, 32, 2);
        SetAudioStreamCallback(_stream, &Fill);
        PlayAudioStream(_stream);
        return true;
    }

    internal bool IsReady => Volatile.Read(ref _preparing) == 0;

    internal void Play(Voice voice)
    {
        _new.Enqueue(voice);
        if (voice.IsPrepared) return;
        Interlocked.Increment(ref _preparing);
        Task.Run(() =>
        {
            try { voice.Prepare(); }
            catch (Exception e)
            {
                Log.Error("A sound can't be made", e);
                voice.Stop();
            }
            finally { Interlocked.Decrement(ref _preparing); }
        });
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    static void Fill(void* buffer, uint frames) => _current?.Fill(new Span<float>(buffer, (int)frames * 2));

    // Fills the next part of the sound. False when nothing is to be heard until the game goes on, or the player switches sound on again.
    bool Fill(Span<float> output)
    {
        bool isMuted = _mixer.IsMuted(Bus.Music) && _mixer.IsMuted(Bus.Effects);
        bool isPaused = isMuted || _world.IsPaused || _isClosing;    // voices fade out then, as a sudden end would click
        output.Clear();
        while (_new.TryDequeue(out var voice)) _voices.Add(voice);
        for (int i = _voices.Count - 1; i >= 0; i--)
            if (!_voices[i].AddTo(output, isPaused)) _voices.RemoveAt(i);
        bool isSilent = !output.ContainsAnyExcept(0);
        if (isMuted && isSilent) _voices.RemoveAll(static voice => !voice.IsLoop);       // or they would be heard when sound is on again
        // Many sounds at once may be too loud together: the peaks are rounded off instead of being cut, which would crackle.
        foreach (ref float sample in output)
            if (MathF.Abs(sample) > Loud)
                sample = MathF.CopySign(Loud + (Loudest - Loud) * MathF.Tanh((MathF.Abs(sample) - Loud) / (Loudest - Loud)), sample);
        return !isPaused || !isSilent;
    }

    public void Dispose()
    {
        _mixer.Speaker = null;
        _isClosing = true;
        _server?.Dispose();
        if (_current != this) return;
        Thread.Sleep(100);                                           // until all has faded out
        UnloadAudioStream(_stream);
        _current = null;
        CloseAudioDevice();
    }

    // Without a sound card the ALSA library prints pages of complaints.
    static void HushAlsa()
    {
        if (!OperatingSystem.IsLinux()) return;
        try { snd_lib_error_set_handler(&Ignore); }
        catch (Exception e) when (e is DllNotFoundException or EntryPointNotFoundException) { }
    }

    [LibraryImport("libasound.so.2")]
    private static partial int snd_lib_error_set_handler(delegate* unmanaged[Cdecl]<nint, int, nint, int, nint, void> handler);

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    static void Ignore(nint file, int line, nint function, int error, nint format) { }
}
