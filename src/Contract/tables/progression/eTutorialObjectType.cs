namespace Brinecast.Contract;

/// <summary>What a line of the tutorial points at.</summary>
public enum eTutorialObjectType
{
    None = 0, Game_Button = 1, Game_Ui = 2, Game_List_Button = 3, Game_List_Ui = 4, Tutorial_Button = 5, Tutorial_Ui = 6
}
