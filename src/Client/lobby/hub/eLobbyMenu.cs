namespace Brinecast.Client;

/// <summary>The buttons in the harbour. Those from Option on lead to less important screens and have another sound.</summary>
public enum eLobbyMenu
{
    Menu, Mail, Mission, FishTank, Tackle, Shop, GradeShop, MasterCup, Fishing, Partner, PartnerFishing,
    Option = 100, Help, Attendance, FishBook, Ranking, Platform = 106, More = 108, ItemTrade, SupplyBox, DailyPackage, ItemPackage, AdReward
}
