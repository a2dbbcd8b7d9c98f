using System.Runtime.InteropServices;

namespace Brinecast.Engine;

/// <summary>
/// Plays on the sound server of a Linux desktop: PulseAudio, or PipeWire in its place. The graphics library could do that as well, but when the
/// server ends, it never plays nor closes again.
/// </summary>
sealed unsafe partial class SoundServer : IDisposable
{
    const int PartsPerSecond = 100, Second = 1000, LongestWait = 200;

    readonly Func<Span<float>, bool> _source;
    readonly Thread _thread;
    volatile bool _isClosing;

    SoundServer(Task<nint> connecting, Func<Span<float>, bool> source)
    {
        _source = source;
        _thread = new(() => Play(connecting)) { IsBackground = true };
        _thread.Start();
    }

    /// <summary>Null where there is none. One that is slow to answer keeps nobody waiting. The source says whether there is anything to be heard.</summary>
    public static SoundServer? Find(Func<Span<float>, bool> source)
    {
        if (!OperatingSystem.IsLinux()) return null;
        var connecting = Task.Run(Connect);
        return connecting.Wait(Second) && connecting.Result == 0 ? null : new(connecting, source);
    }

    void Play(Task<nint> connecting)
    {
        Span<float> part = stackalloc float[2 * SoundClip.Rate / PartsPerSecond];
        long last = Environment.TickCount64;
        var stream = connecting.Result;
        while (true)
        {
            // What nobody took for a while goes on unheard, or all would be heard at once now.
            long now = Environment.TickCount64;
            for (; now - last > LongestWait; last += Second / PartsPerSecond) _source(part);
            last = now;
            if (!_source(part))                                      // the sound card can sleep
            {
                Leave(ref stream);
                if (_isClosing) return;
                Thread.Sleep(LongestWait / 2);
                last = Environment.TickCount64;
                continue;
            }
            // This part may begin softly: however long the server takes to answer, the next one follows it.
            if (stream == 0 && (stream = Connect()) != 0) last = Environment.TickCount64;
            fixed (float* data = part)
                if (stream != 0 && pa_simple_write(stream, data, part.Length * sizeof(float), null) == 0) continue;
            Leave(ref stream);
            Thread.Sleep(Second);
        }
    }

    static void Leave(ref nint stream)
    {
        if (stream == 0) return;
        pa_simple_drain(stream, null);                               // or the end of a fade would be cut off
        pa_simple_free(stream);
        stream = 0;
    }

    /// <summary>A server that has no output now may keep the thread waiting, but not the player.</summary>
    public void Dispose()
    {
        _isClosing = true;
        _thread.Join(500);
    }

    // ---- the server's own library ----

    const int Playback = 1, Floats = 5;

    record struct Format(int Kind, int Rate, byte Channels);
    record struct Buffering(int Most, int Wanted, int First, int Least, int Recorded);          // in bytes; -1 leaves it to the server

    [LibraryImport("libpulse-simple.so.0", StringMarshalling = StringMarshalling.Utf8)]
    private static partial nint pa_simple_new(string? server, string name, int direction, string? device, string streamName, in Format format, nint channels, in Buffering buffering, int* error);
    [LibraryImport("libpulse-simple.so.0")] private static partial int pa_simple_write(nint stream, void* data, nint bytes, int* error);
    [LibraryImport("libpulse-simple.so.0")] private static partial int pa_simple_drain(nint stream, int* error);
    [LibraryImport("libpulse-simple.so.0")] private static partial void pa_simple_free(nint stream);

    static nint Connect()
    {
        const int delay = SoundClip.Rate / 25 * 2 * sizeof(float);                             // 40 ms
        try { return pa_simple_new(null, "Brinecast", Playback, null, "Brinecast", new(Floats, SoundClip.Rate, 2), 0, new(-1, delay, -1, -1, -1), null); }
        catch (DllNotFoundException) { return 0; }
    }
}
