/*
 * Sorts sounds so that the mixer can mute, stop or pause each kind separately.
 */
namespace Brinecast.Engine;

/// <summary>
/// The values index Mixer's two mute flags; another bus needs a longer array and its own line in
/// StopAll.
/// </summary>
public enum Bus { Music, Effects }
