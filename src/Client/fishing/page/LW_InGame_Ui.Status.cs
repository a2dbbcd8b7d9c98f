namespace Brinecast.Client;

// What the play is at.
partial class LW_InGame_Ui
{
    public eInGameStatus nowStatus = eInGameStatus.None;
    public int retryCount;                               // how often this fish has got away before
    public bool isFromResult;                            // the play follows another one
    public float totalFishDamage, fightingTime;

    public eInGameStatus GetStatus() => nowStatus;
    public bool IsGameStatus(eInGameStatus status) => nowStatus == status;
    public void SetStatus(eInGameStatus status) => nowStatus = status;
    public void Init(eInGameStatus status) => SetStatus(status);
    public void StartCastReady() => Init(eInGameStatus.Cast_ready);
    public void Restart(eInGameStatus status, bool fromFail, bool isRetrySameFish) { }
    public void StopGame(bool isGoLobby) { }
    public void AllDeSpawn() { }

    // Takes the step after so many seconds, unless the play has ended by then.
    public void SetInvoke(eCoroutineType _type, float _waitTime) { }
}
