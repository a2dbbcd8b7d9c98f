using Brinecast.Engine;

namespace Brinecast.Client;

/// <summary>
/// Hands out the view models: all that the client knows about the player, for screens to watch. Each is made when it is first asked for, and lives
/// until the next login. Some read the tables when they are made, so these have to be loaded by then.
/// </summary>
public static class GameIoc
{
    public sealed class Registry : IDisposable
    {
        readonly Dictionary<Type, object> _instances = [];

        public T GetInstance<T>() where T : class, new()
        {
            if (!_instances.TryGetValue(typeof(T), out object? instance)) _instances[typeof(T)] = instance = new T();
            return (T)instance;
        }

        public void Dispose()
        {
            foreach (object instance in _instances.Values) (instance as IDisposable)?.Dispose();
            _instances.Clear();
        }
    }

    public static Registry ViewModel => World.Current.Get<Registry>();

    public static PlayerViewModel PlayerViewModel => ViewModel.GetInstance<PlayerViewModel>();
    public static InventoryViewModel InventoryViewModel => ViewModel.GetInstance<InventoryViewModel>();
    public static PartnerViewModel PartnerViewModel => ViewModel.GetInstance<PartnerViewModel>();
    public static PartnerFishingViewModel PartnerFishingViewModel => ViewModel.GetInstance<PartnerFishingViewModel>();
    public static MyProfileViewModel MyProfileViewModel => ViewModel.GetInstance<MyProfileViewModel>();
    public static FishTankViewModel FishTankViewModel => ViewModel.GetInstance<FishTankViewModel>();
    public static CollectionViewModel CollectionViewModel => ViewModel.GetInstance<CollectionViewModel>();
    public static ShopViewModel ShopViewModel => ViewModel.GetInstance<ShopViewModel>();
    public static AttendanceViewModel AttendanceViewModel => ViewModel.GetInstance<AttendanceViewModel>();
    public static RankingViewModel RankingViewModel => ViewModel.GetInstance<RankingViewModel>();
    public static MasterCupViewModel MasterCupViewModel => ViewModel.GetInstance<MasterCupViewModel>();
    public static OptionViewModel OptionViewModel => ViewModel.GetInstance<OptionViewModel>();
    public static GradeShopViewModel GradeShopViewModel => ViewModel.GetInstance<GradeShopViewModel>();
    public static SupplyBoxViewModel SupplyBoxViewModel => ViewModel.GetInstance<SupplyBoxViewModel>();

    /// <summary>Throws the view models away. The title calls it before each login, so that nothing of another account remains.</summary>
    public static void InstallViewModel() => ViewModel.Dispose();
}
