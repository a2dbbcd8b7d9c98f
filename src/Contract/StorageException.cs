namespace Brinecast.Contract;

/// <summary>Thrown when the progress of players can't be read or kept. Reason tells people why.</summary>
public sealed class StorageException(string place, string reason, bool isDamaged = false) : IOException($"{place}: {reason}")
{
    public string Place => place;
    public string Reason => reason;
    public bool IsDamaged => isDamaged;                  // the file is there, but its content is lost
}
