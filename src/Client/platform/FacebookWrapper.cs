using System.Globalization;
using Brinecast.Engine;

namespace Brinecast.Client;

public enum eFacebookEventType { Title, Player, Level, Stage, Mastercup, Fishtank, Item, Shop, Partner, Tutorial, Navigation }

public enum eFacebookEventParam
{
    Title_Enter, Player_NickName_Create, Player_NickName_Edit, Achieve_Level, Play_Stage, Play_Mastercup, Fishtank_Buy, Fishtank_Slot_Buy, Fishtank_Sell_Fish,
    Item_Reinforce, Item_Repair, Item_Sell, Item_Trade, Partner_Fishing, Partner_Gift, Partner_Change_Cloth, Partner_Cheer_Reinforce, Partner_Skill_Reinforce,
    Partner_Fishbowl_Reward, Partner_NickName_Edit, Progress_Tutorial, Complete_Tutorial
}

// Notes what players do. On the desktop nobody is told: the events stay in the game's own log.
public class FacebookWrapper : CV_Singleton<FacebookWrapper>
{
    public void LogEvent(eFacebookEventType eventType, eFacebookEventParam eventParam, object arg) => LogEvent(eventType, eventParam.ToString(), arg);
    public void LogEvent(eFacebookEventType eventType, string eventParam, object arg) => Log.Info(string.Create(CultureInfo.InvariantCulture, $"Event {eventType}: {eventParam} = {arg}"));
}
