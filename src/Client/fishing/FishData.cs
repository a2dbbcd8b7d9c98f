/*
 * Holds the stage's fish ids and picks the predators from them, so SetStageFishList has to run
 * before SetStagePredatorFishList.
 */
namespace Brinecast.Client;

// The fishes of the stage being played.
public class FishData
{
    public int[] stageFishList = [];
    public readonly List<int> stagePredatorFishList = [];

    public void SetStageFishList(int[] _stageFishList) => stageFishList = _stageFishList;

    public void SetStagePredatorFishList()
    {
        stagePredatorFishList.Clear();
        // An id without a table row gives null, not true, and drops out.
        stagePredatorFishList.AddRange(stageFishList.Where(fish => TableData.Instance.GetFish(fish)?.IsPredator() == true));
    }
}
