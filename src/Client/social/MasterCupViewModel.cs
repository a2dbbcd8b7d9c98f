namespace Brinecast.Client;

// The cups: when they take place and who leads.
public class MasterCupViewModel;
