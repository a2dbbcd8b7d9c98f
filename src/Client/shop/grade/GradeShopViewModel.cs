namespace Brinecast.Client;

// The offers of the grade shop.
public class GradeShopViewModel;
