namespace Brinecast.Contract;

/// <summary>What a player has can't be read or kept. The reason is the system's, for people to read.</summary>
public sealed class StorageException(string place, string reason, bool isDamaged = false) : IOException($"{place}: {reason}")
{
    public string Place => place;
    public string Reason => reason;
    public bool IsDamaged => isDamaged;                  // the file is there, but its content is lost
}
