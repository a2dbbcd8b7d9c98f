namespace Brinecast.Client;

// The season's ranking.
public class RankingViewModel;
