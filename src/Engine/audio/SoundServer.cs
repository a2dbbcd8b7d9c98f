using System.Runtime.InteropServices;

namespace Brinecast.Engine;

/// <summary>
/// Plays on the sound server of a Linux desktop: PulseAudio, or PipeWire in its place. The graphics library could do that as well, but
/// when the sound server ends, the library never plays again and can't be closed.
/// </summary>
sealed unsafe partial class SoundServer : IDisposable
{
    const int PartsPerSecond = 100;
    const int Second = 1000, LongestWait = 200;                      // milliseconds

    readonly Func<Span<float>, bool> _source;
    readonly Thread _thread;
    volatile bool _isClosing;

    SoundServer(Task<nint> connecting, Func<Span<float>, bool> source)
    {
        _source = source;
        _thread = new(() => Play(connecting)) { IsBackground = true };
        _thread.Start();
    }

    /// <summary>
    /// Connects to the sound server; null where there is none. When it takes longer than a second to answer, the game goes on meanwhile. The
    /// source fills the next part of the sound, and returns false when there is nothing to be heard.
    /// </summary>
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
            // When the server took nothing for a while, that part of the sound is skipped. Otherwise all that began meanwhile would be heard at once.
            long now = Environment.TickCount64;
            for (; now - last > LongestWait; last += Second / PartsPerSecond) _source(part);
            last = now;
            if (!_source(part))                                      // nothing to be heard: the sound card can sleep
            {
                Leave(ref stream);
                if (_isClosing) return;
                Thread.Sleep(LongestWait / 2);
                last = Environment.TickCount64;
                continue;
            }
            // This part may begin softly, so the next one has to follow it without a gap, however long it takes to connect.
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
        pa_simple_drain(stream, null);                               // plays the rest: otherwise the end of a fade would be cut off
        pa_simple_free(stream);
        stream = 0;
    }

    /// <summary>Waits half a second at most, as a server without an output may hold the thread for ever.</summary>
    public void Dispose()
    {
        _isClosing = true;
        _thread.Join(500);
    }

    // ---- the server's own library ----

    const int Playback = 1, Floats = 5;                              // the library's numbers for a direction and a format

    record struct Format(int Kind, int Rate, byte Channels);
    record struct Buffering(int Most, int Wanted, int First, int Least, int Recorded);       // in bytes; -1 leaves it to the server

    [LibraryImport("libpulse-simple.so.0", StringMarshalling = StringMarshalling.Utf8)]
    private static partial nint pa_simple_new(string? server, string name, int direction, string? device, string streamName,
        in Format format, nint channels, in Buffering buffering, int* error);
    [LibraryImport("libpulse-simple.so.0")] private static partial int pa_simple_write(nint stream, void* data, nint bytes, int* error);
    [LibraryImport("libpulse-simple.so.0")] private static partial int pa_simple_drain(nint stream, int* error);
    [LibraryImport("libpulse-simple.so.0")] private static partial void pa_simple_free(nint stream);

    static nint Connect()
    {
        const int delay = SoundClip.Rate / 25 * 2 * sizeof(float);   // 40 ms in bytes
        try
        {
            return pa_simple_new(null, "Brinecast", Playback, null, "Brinecast",
                new(Floats, SoundClip.Rate, 2), 0, new(-1, delay, -1, -1, -1), null);
        }
        catch (DllNotFoundException) { return 0; }
    }
}
