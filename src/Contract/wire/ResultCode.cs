namespace Brinecast.Contract;

/// <summary>The codes of replies. The text ProtocolResult_{code} tells the player why a request failed.</summary>
public static class ResultCode
{
    public const int TransportFailure = 0;
    public const int ServerFailure = 500;
    public const int Success = 1000;
    public const int PlayIsOver = 1006;
    public const int ServiceClosed = 1083;
    public const int UpdateNeeded = 1091;
    public const int UnknownAccount = 1101;
    public const int WrongSecret = 1103;
    public const int Blocked = 1104;
    public const int InWithdrawal = 1105;
    public const int NameTaken = 1131;
    public const int NameNotAllowed = 1132;
    public const int PlatformInUse = 1133;
    public const int NoFishToSettle = 1390;
    public const int CupIsOver = 1402;
    public const int LoginExpired = 401;
    public const int RestartNeeded = 9999;

    // Further reasons for which the server refuses a request.
    public const int NotEnough = 2001;         // the player has too little of a currency or item
    public const int NotOwned = 2002;
    public const int LimitReached = 2003;
    public const int NotAllowed = 2004;        // the player's level or tier is too low, or the thing isn't of the right kind or state
    public const int NotKept = 2005;           // the server's disk is full or can't be written; nothing has changed
    public const int BagIsFull = 2006;
    public const int TanksAreFull = 2007;
    public const int AboardAlready = 2008;
    public const int ForAnotherPartner = 2009;
    public const int RodsAreOut = 2010;
    public const int NotYetOffered = 2099;     // this server doesn't know the path, or its tables have nothing for it
}
