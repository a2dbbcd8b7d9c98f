using Brinecast.Contract;
using Brinecast.Engine;

namespace Brinecast.Client;

// The partner on the boat.
public sealed class LW_NPC : Component
{
    public LW_InGame_Ui inGame;

    public void SetPartner() { }
    public void SetStatus(eInGameStatus status) { }
    public void SetFightingEvent(eFightingEvent fightingEvent) { }
    public void NpcAniPlay(CV_Enum.eNpcAniValue value) { }
    public void SetNpcAniValueFromeFishTouch() { }
    public void ReleaseCharacter() { }
}
