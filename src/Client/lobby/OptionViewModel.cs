namespace Brinecast.Client;

// What the options screen switches.
public class OptionViewModel;
