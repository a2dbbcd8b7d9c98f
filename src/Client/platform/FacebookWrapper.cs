using System.Globalization;

namespace Brinecast.Client;

public enum eFacebookEventType { Title, Player, Level, Stage, Mastercup, Fishtank, Item, Shop, Partner, Tutorial, Navigation }

public enum eFacebookEventParam
{
    Title_Enter, Player_NickName_Create, Player_NickName_Edit, Achieve_Level, Play_Stage, Play_Mastercup,
    Fishtank_Buy, Fishtank_Slot_Buy, Fishtank_Sell_Fish, Item_Reinforce, Item_Repair, Item_Sell, Item_Trade,
    Partner_Fishing, Partner_Gift, Partner_Change_Cloth, Partner_Cheer_Reinforce, Partner_Skill_Reinforce, Partner_Fishbowl_Reward,
    Partner_NickName_Edit, Progress_Tutorial, Complete_Tutorial
}

public readonly record struct FBPurchaseParam(string productId, float priceAmount, string priceCurrency);

/// <summary>
/// Notes what players do. On the desktop nothing is sent: the events stay in a file of the profile, and the oldest of them are deleted when it grows
/// long.
/// </summary>
public sealed class FacebookWrapper : CV_Singleton<FacebookWrapper>
{
    const long LongestFile = 1 << 20;                    // bytes

    public void LogEvent(eFacebookEventType eventType, eFacebookEventParam eventParam, object arg) =>
        LogEvent(eventType, eventParam.ToString(), arg);

    public void LogEvent(eFacebookEventType eventType, string eventParam, object arg) =>
        Write(string.Create(CultureInfo.InvariantCulture, $"{eventType}\t{eventParam}\t{arg}"));

    /// <summary>Notes that somebody who has played before is back.</summary>
    public void LogAppEventActive() => Write("fb_mobile_activate_app");

    /// <summary>Notes what was bought with the game's own money, and its price.</summary>
    public void LogAppEvent(string storeItem, int numGold) =>
        Write(string.Create(CultureInfo.InvariantCulture, $"fb_mobile_spent_credits\tmygame_purchased_item\t{storeItem}\t{numGold}"));

    /// <summary>Notes what was bought with real money. The amount is how many things it was, not the price.</summary>
    public void LogPurchase(FBPurchaseParam param) =>
        Write(string.Create(CultureInfo.InvariantCulture, $"Purchase\tmygame_packagename\t{param.productId}\t{param.priceAmount:F2}"));

    /// <summary>Deletes all events, when the player deletes the account.</summary>
    public void Forget()
    {
        foreach (string file in new[] { LogFile, OlderFile }) File.Delete(file);
    }

    static string LogFile => CV_Util.GetPathForPersistent("events.log");
    static string OlderFile => LogFile + ".old";

    static void Write(string text)
    {
        string file = LogFile;
        try
        {
            if (File.Exists(file) && new FileInfo(file).Length > LongestFile) File.Move(file, OlderFile, overwrite: true);
            File.AppendAllText(file, $"{CV_Time.GetNowUtc():yyyy-MM-dd HH:mm:ss}\t{text.ReplaceLineEndings(" ")}\n");
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException) { GameLog.Warning($"{file} can't be written: {e.Message}"); }
    }
}
