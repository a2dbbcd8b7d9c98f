using Brinecast.Engine;

namespace Brinecast.Client;

// How hard the line is pulled, with the lines that hurt the fish, the final pin, the combo and the fever.
public sealed class LW_InGameTension : View
{
    public float nowTensionValue, addTensionUpValue;
    public float FillAmount => 0;                        // from 0 to 1

    public void Init(LW_InGame_Ui page) { }
    public void SetActive(bool isActive, bool isFeverReset) => Active = isActive;
    public void InitFever() { }
    public void SetTensionBarMoveType(eTensionBarMoveType type) { }
    public void CheckFinalPin() { }
    public void SetComboCount(int count) { }
    public void AddFeverValue(float value) { }
}
