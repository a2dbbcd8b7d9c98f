namespace Brinecast.Contract;

/// <summary>Thrown when the file with what players have can't be read or written. Reason is the system's message, for people to read.</summary>
public sealed class StorageException(string place, string reason, bool isDamaged = false) : IOException($"{place}: {reason}")
{
    public string Place => place;
    public string Reason => reason;
    public bool IsDamaged => isDamaged;                  // the file is there, but its content is lost
}
